/** What the app knows of the signed-in user. Stored encrypted only. */
export interface CustomerProfile extends CustomerMarks {
  /** Identifier at the bank; stands in REST paths. */
  readonly id: string;
  /** Identifier for the digital-token plugin. */
  readonly userID: string;
  readonly fullName: string;
  readonly email: string;
  readonly phone?: string;
  /** What the user does in the company. */
  readonly userPosition?: string;
  readonly multiCompanyName?: string;
  /** Code of the user's document: 1 DNI, 2 RUC, 3 CE, 5 passport, 99 card. */
  readonly userType: number;
  readonly userNumber: string;
  readonly numberDocument: string;
  /** Label of the user's document, such as "DNI". */
  readonly descriptionDocument?: string;
  /** The user acts for a group of companies; `subscriberCode` is then the group's. */
  readonly economicGroup: boolean;
  readonly subscriberCode?: string;
  readonly servicePointName?: string;
  /** Phone that takes this user's push messages. */
  readonly acousticDevice?: string | null;
  /** Channel through which the customer was created. */
  readonly creatorChannel?: string | null;
  readonly admin?: boolean;
  readonly representativeLegal?: boolean;
  readonly allowDigitalToken?: boolean;
  /** The user has a web password. */
  readonly passwordActive?: boolean;
  readonly checkTerms?: boolean;
  /** The user still has to move from the card to a document. */
  readonly migrate?: boolean;
  readonly firstInMigrationStockUser?: boolean;
  /** The onboarding of a new business account is finished. */
  readonly onboardingCN?: boolean;
}

type Mark = string | number | boolean | null;

/** Marks that only travel on to analytics. */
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
