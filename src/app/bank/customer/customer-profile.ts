/** The signed-in user. Always stored encrypted. */
export interface CustomerProfile extends CustomerMarks {
  /** The bank's id, used in paths. */
  readonly id?: string;
  /** The id for the digital-token plugin. */
  readonly userID?: string;
  readonly fullName?: string;
  readonly email?: string;
  readonly phone?: string;
  /** The user's position in the company. */
  readonly userPosition?: string;
  readonly multiCompanyName?: string;
  /** Code of the user's document: 1 DNI, 2 RUC, 3 CE, 5 passport, 99 card. */
  readonly userType?: number;
  readonly userNumber?: string;
  readonly numberDocument?: string;
  /** Label of the user's document, such as "DNI". */
  readonly descriptionDocument?: string;
  /** The user acts for a group of companies. `subscriberCode` is then the group's code. */
  readonly economicGroup?: boolean;
  readonly subscriberCode?: string;
  readonly servicePointName?: string;
  /** The phone that receives the user's push messages. */
  readonly acousticDevice?: string | null;
  /** Where the customer opened the account. */
  readonly creatorChannel?: string | null;
  readonly admin?: boolean;
  readonly representativeLegal?: boolean;
  readonly allowDigitalToken?: boolean;
  /** The user has a web password. */
  readonly passwordActive?: boolean;
  readonly checkTerms?: boolean;
  /** The user still has to change from signing in with the card to a document. */
  readonly migrate?: boolean;
  readonly firstInMigrationStockUser?: boolean;
  /** The onboarding of a new business account is finished. */
  readonly onboardingCN?: boolean;
}

type Mark = string | number | boolean | null;

/** Only for analytics. */
interface CustomerMarks {
  readonly administrator?: Mark;
  readonly banner?: Mark;
  readonly bannerDateExpiration?: Mark;
  readonly blockedCount?: Mark;
  readonly changePasswordUpf?: Mark;
  readonly createdDate?: Mark;
  readonly firstValidatedToken?: Mark;
  readonly levelService?: Mark;
  readonly multiCompany?: Mark;
  readonly naturalPersonBusiness?: Mark;
  readonly showCountdownDays?: Mark;
  readonly type?: Mark;
  readonly view?: Mark;
  readonly digitalId?: Mark;
  readonly businessId?: Mark;
}
