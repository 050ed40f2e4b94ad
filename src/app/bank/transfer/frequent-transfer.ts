/** A transfer that the company has saved under a name. The members depend on its kind. */
export interface FrequentTransfer {
  /** The bank sends a number or a text. Without it, the transfer can't be deleted. */
  readonly idFrequent?: string;
  readonly nameFrequent?: string;
  /** Third party and own accounts. */
  readonly chargeAccount?: {
    readonly idChargeProduct?: string;
    readonly idChargeCompany?: string;
    readonly currencySymbol?: string;
  };
  readonly destinationAccountThird?: {
    /** Account at this bank. */
    readonly accountNumber?: string | null;
    /** Account at another bank. */
    readonly cci?: string | null;
    readonly productCode?: string;
    readonly currencyCode?: string;
    readonly owner?: boolean;
    readonly beneficiaryName?: string;
    readonly documentType?: string;
    readonly documentNumber?: string;
  };
  readonly destinationAccount?: {
    readonly idDestinationProduct?: string;
    readonly idDestinationCompany?: string;
    readonly accountNumber?: string;
    readonly currencySymbol?: string;
  };
  /** Abroad. */
  readonly chargeProduct?: {
    readonly chargeProductID?: string;
    readonly number?: string;
    readonly companyName?: string;
  };
  readonly foreignBeneficiary?: {
    readonly name?: string;
    readonly nameBank?: string;
    readonly countryCode?: string;
    readonly countryName?: string;
  };
}

/** A country to which money can be sent. */
export interface Country {
  readonly code: string;
  readonly name?: string;
  /** Banks there also have an ABA number. */
  readonly aba?: boolean;
}
