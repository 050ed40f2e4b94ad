import type { Currency } from './money.ts';

export type ProductType = 'IMPACS' | 'SAVINGS' | 'TERM_DEPOSIT' | 'MUTUAL_FUNDS';

export interface Company {
  readonly id: string;
  readonly name: string;
  readonly documentType: string;
  readonly documentNumber: string;
  readonly rate?: { readonly purchase: string; readonly sale: string; readonly betterAny: boolean } | undefined;
  /** From this amount on (cents of a sol), a request needs a second signature. */
  readonly twoSignaturesFrom: number;
  /** Highest amount of a request, in cents of a sol. */
  readonly limit: number;
}

export interface Product {
  readonly id: string;
  readonly companyId: string;
  readonly type: ProductType;
  readonly currency: Currency;
  /** Account number with hyphens. */
  readonly identifier: string;
  readonly description: string;
  readonly shortDescription: string;
  alias: string;
  /** Balance in cents; null for products without a balance. */
  cents: number | null;
}

/** A movement of an account. */
export interface Movement {
  readonly product: Product;
  /** Negative for outgoing money. */
  readonly cents: number;
  readonly at: number;
  readonly title: string;
  readonly description: string;
  readonly operationNumber: string;
  readonly channel: string;
  /** When it was completed, if that was later. */
  readonly processedAt?: number;
}

/** What the bank asks for after the right password. With `refused`, it answers this error code. */
type Road = 'direct' | 'selfie' | 'code' | 'known-device' | { readonly refused: string };

/** Profile for the app. */
export interface Profile {
  readonly id: string;
  /** The user's name in the token plugin. */
  readonly userID: string;
  readonly fullName: string;
  email: string;
  phone: string | undefined;
  /** The person's position in the company. */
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

/** Passwords and locks of a document or card. All its companies share them. */
export interface Access {
  /** For a card: the characters on the four keys. */
  password: string;
  passwordExpired: boolean;
  wrongPasswords: number;
  wrongSelfies: number;
  /** Until when the password and the face check are locked. */
  passwordLockedUntil: number;
  faceLockedUntil: number;
}

/** A blank means that the person has no such token. */
export type TokenStatus =
  | ' '
  | 'ASSIGNED'
  | 'ACTIVE'
  | 'INACTIVE'
  | 'DISABLED'
  | 'BLOCKED_TEMPORAL'
  | 'BLOCKED_DEFINITIVE'
  | 'BLOCKED_INACTIVITY';

/** The physical token and the digital token, with their data. */
export interface PersonTokens {
  hardTokenStatus: TokenStatus;
  hardTokenObservation?: string;
  digitalTokenStatus: TokenStatus;
  digitalTokenObservation?: string;
}

interface Tray {
  readonly trayName: string;
  readonly trayStatus: string;
  readonly daysAgo: number;
  /** Why the bank has refused the company's powers of attorney. */
  readonly powerObservationCode?: string;
}

export interface Person extends PersonTokens {
  readonly signIn: SignIn;
  /** The document for a card user after the change. */
  readonly migratesTo?: SignIn;
  readonly companyIds: readonly string[];
  readonly profile: Profile;
  readonly road: Road;
  /** Progress of a new account, one entry for each step. */
  readonly trays: readonly Tray[];
  readonly access: Access;
  /** The person's permissions, if they differ from those of the position. */
  readonly permissions?: readonly string[];
  /** What the bank requires before it accepts a new password. */
  readonly secondProof?: 'BIOMETRIC' | 'OTP_EMAIL';
  /** Whether a forgotten password can be replaced: 0 the user is inactive, 1 yes, 5 not with this document. */
  readonly recoveryStatus?: 0 | 1 | 5;
  migrated: boolean;
  tutorialDone: boolean;
}
