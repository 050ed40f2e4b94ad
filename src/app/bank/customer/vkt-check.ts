/** Data of a card user who changes to a document. The bank checks it. */
export interface VktCheckRequest {
  readonly id: string;
  readonly phone: string;
  readonly fullName: string;
  readonly email: string;
  readonly docNumber: string;
  readonly docType: string | number;
  readonly location: string;
  readonly browser: string;
  readonly operativeSystem: string;
}
