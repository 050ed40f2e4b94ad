/** The bank's contact person for a company. */
export interface Executive {
  readonly name?: string;
  readonly email?: string;
  readonly phoneNumber?: string;
}
