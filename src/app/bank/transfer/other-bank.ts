import type { Outline } from '@bank/outline';

/** The holder of an account at this bank. The transfer names the account's currency and kind. */
export interface AccountBeneficiary {
  readonly beneficiaryName?: string;
  readonly currencyCode: string;
  readonly subProductCode: string;
  readonly documentType?: string;
  readonly documentNumber?: string;
}

/** The bank of a CCI, and the ways to send money to it. */
export interface DestinationBank {
  readonly shortName?: string;
  readonly shortDisplay?: string;
  readonly longDisplay?: string;
  readonly cce?: boolean;
  readonly bcr?: boolean;
}

export interface CommissionRequest {
  readonly productChargeId: string;
  readonly amount: string | number;
  readonly currencyCode: string;
  readonly cci: string;
}

interface Obstacle {
  readonly header: string;
  readonly body: string;
}

/** Fees of each way to another bank, and why a way can't be used. */
export interface OtherBankCommission {
  readonly commissionCce: {
    readonly immediate?: boolean;
    readonly deferred?: boolean;
    /** Used for the total until the user has chosen a way. */
    readonly amount?: number;
    readonly commissionTotalImmediate?: number;
    readonly commissionTotalDeferred?: number;
    /** The shares of the clearing house and of this bank. */
    readonly commissionCceImmediate?: number;
    readonly commissionCceDeferred?: number;
    readonly commissionQnoImmediate?: number;
    readonly commissionQnoDeferred?: number;
    readonly currencyCode?: string;
    readonly currencySymbol?: string;
    readonly messageImmediate?: Obstacle | null;
    readonly messageDeferred?: Obstacle | null;
  };
  /** A fee of 0 means that the central bank doesn't accept the transfer. */
  readonly commissionBcr: {
    readonly amount?: number;
    readonly currencyCode?: string;
    readonly currencySymbol?: string;
    readonly message?: string | null;
  };
}

export const OTHER_BANK_COMMISSION: Outline<OtherBankCommission> = { commissionCce: {}, commissionBcr: {} };

/** "O" for an immediate transfer, "B" for a deferred one. */
type MovementType = 'O' | 'B';

export interface OtherBankBeneficiaryRequest extends CommissionRequest {
  readonly operationType: MovementType;
}

/** The holder of an account at another bank, according to the clearing house. */
export interface OtherBankBeneficiary {
  /** Names this look-up in the transfer, if the clearing house gives it a number. */
  readonly operationNumber?: string;
  readonly movementType?: MovementType;
  readonly beneficiaryBankName?: string;
  readonly beneficiaryName?: string;
  readonly beneficiaryDocumentType?: number;
  readonly beneficiaryDocumentTypeWord?: string;
  readonly beneficiaryDocumentNumber?: string;
  readonly amountCommissionCCE?: number;
  readonly amountCommissionQNO?: number;
  readonly amountCommissionTotal?: number;
}
