/** Holder of an account at this bank. */
export interface AccountBeneficiary {
  readonly beneficiaryName: string;
  readonly currencyCode: string;
  readonly subProductCode: string;
  readonly documentType: string;
  readonly documentNumber: string;
}

/** Bank of a CCI, and the ways in which it takes money. */
export interface DestinationBank {
  readonly shortName: string;
  readonly shortDisplay: string;
  readonly longDisplay: string;
  readonly cce: boolean;
  readonly bcr: boolean;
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

/** Fees of each way to another bank, and why one is closed. */
export interface OtherBankCommission {
  readonly commissionCce: {
    readonly immediate: boolean;
    readonly deferred: boolean;
    readonly commissionTotalImmediate: number;
    readonly commissionTotalDeferred: number;
    /** Parts of the clearing house and of this bank. */
    readonly commissionCceImmediate: number;
    readonly commissionCceDeferred: number;
    readonly commissionQnoImmediate: number;
    readonly commissionQnoDeferred: number;
    readonly currencyCode: string;
    readonly currencySymbol: string;
    readonly messageImmediate?: Obstacle | null;
    readonly messageDeferred?: Obstacle | null;
  };
  /** A fee of 0 means that the central bank takes no such transfer. */
  readonly commissionBcr: {
    readonly amount: number;
    readonly currencyCode: string;
    readonly currencySymbol: string;
    readonly message?: string | null;
  };
}

/** "O" for an immediate transfer, "B" for a deferred one. */
type MovementType = 'O' | 'B';

export interface OtherBankBeneficiaryRequest extends CommissionRequest {
  readonly operationType: MovementType;
}

/** Holder of an account at another bank, as the clearing house knows him. */
export interface OtherBankBeneficiary {
  readonly operationNumber: string;
  readonly movementType: MovementType;
  readonly beneficiaryName: string;
  readonly beneficiaryDocumentType: number;
  readonly beneficiaryDocumentTypeWord: string;
  readonly beneficiaryDocumentNumber: string;
  readonly amountCommissionCCE: number;
  readonly amountCommissionQNO: number;
  readonly amountCommissionTotal: number;
}
