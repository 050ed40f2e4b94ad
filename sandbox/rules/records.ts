import type { Currency } from './money.ts';

export type ProductType = 'IMPACS' | 'SAVINGS' | 'TERM_DEPOSIT' | 'MUTUAL_FUNDS';

export interface Company {
  readonly id: string;
  readonly name: string;
  readonly documentType: string;
  readonly documentNumber: string;
  readonly rate?: { readonly purchase: string; readonly sale: string; readonly betterAny: boolean } | undefined;
  /** Soles, in cents, from which a request needs a second signature. */
  readonly twoSignaturesFrom: number;
  /** Soles, in cents, above which nobody may send a request. */
  readonly limit: number;
}

export interface Product {
  readonly id: string;
  readonly companyId: string;
  readonly type: ProductType;
  readonly currency: Currency;
  /** The account number that people read. */
  readonly identifier: string;
  readonly description: string;
  readonly shortDescription: string;
  alias: string;
  /** Balance in cents; null when the bank keeps none for this kind of product. */
  cents: number | null;
}

/** Money that came or went, as the account's holder reads it. */
export interface Movement {
  readonly product: Product;
  /** Negative for money that went. */
  readonly cents: number;
  readonly at: number;
  readonly title: string;
  readonly description: string;
  readonly operationNumber: string;
  readonly channel: string;
  /** When it was carried out, if that was later. */
  readonly processedAt?: number;
}

/** How a person gets in once the password is right; `refused` is the code that the bank answers instead. */
type Road = 'direct' | 'selfie' | 'code' | 'known-device' | { readonly refused: string };

/** Profile as the app receives it. */
export interface Profile {
  readonly id: string;
  /** Name under which the token plugin knows the user. */
  readonly userID: string;
  readonly fullName: string;
  email: string;
  phone: string;
  /** What the person does in the company. */
  readonly userPosition: string;
  readonly userType: number;
  readonly userNumber: string;
  readonly numberDocument: string;
  readonly descriptionDocument: string;
  readonly subscriberCode: string;
  readonly economicGroup: boolean;
  readonly admin: boolean;
  readonly representativeLegal: boolean;
  readonly allowDigitalToken: boolean;
  readonly servicePointName: string;
  acousticDevice: string;
  readonly creatorChannel: string;
  onboardingCN: boolean;
  passwordActive: boolean;
  checkTerms: boolean;
  migrate: boolean;
  firstInMigrationStockUser: boolean;
}

/** Type 0 is the business card; the others are document types: 1 DNI, 3 CE, 5 passport. */
export interface SignIn {
  readonly type: 0 | 1 | 3 | 5;
  readonly number: string;
}

/** Secrets and locks of one document or card, shared by all the companies behind it. */
export interface Access {
  /** For a card the faces of the four keys. */
  password: string;
  passwordExpired: boolean;
  wrongPasswords: number;
  wrongSelfies: number;
  /** Moments until which the bank refuses the password and the face. */
  passwordLockedUntil: number;
  faceLockedUntil: number;
}

/** A single blank stands for a token that the person does not have. */
export type TokenStatus =
  | ' '
  | 'ASSIGNED'
  | 'ACTIVE'
  | 'INACTIVE'
  | 'DISABLED'
  | 'BLOCKED_TEMPORAL'
  | 'BLOCKED_DEFINITIVE'
  | 'BLOCKED_INACTIVITY';

/** The device with a serial number and the phone, with what the bank has noted about each. */
export interface PersonTokens {
  hardTokenStatus: TokenStatus;
  hardTokenObservation?: string;
  digitalTokenStatus: TokenStatus;
  digitalTokenObservation?: string;
}

export interface Person extends PersonTokens {
  readonly signIn: SignIn;
  /** The document with which a card user signs in after the migration. */
  readonly migratesTo?: SignIn;
  readonly companyIds: readonly string[];
  readonly profile: Profile;
  readonly road: Road;
  /** State of the opening of a new company, one entry a desk. */
  readonly trays: readonly { readonly trayName: string; readonly trayStatus: string; readonly daysAgo: number }[];
  readonly access: Access;
  /** What the bank asks for before it takes a new password. */
  readonly secondProof?: 'BIOMETRIC' | 'OTP_EMAIL';
  migrated: boolean;
  tutorialDone: boolean;
}
