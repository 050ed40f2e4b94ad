export interface ProductTypeRecord {
  /** The bank's code. */
  readonly value: string;
  readonly label: string;
  readonly imgCard?: string;
  readonly imgRounded?: string;
  /** Whether the chip in the product list is chosen at first. */
  readonly actived: boolean;
}

/** Kinds of product. `account` means current and savings accounts together, in the filter of the product list. */
export const PRODUCT_TYPE = {
  impacs: {
    value: 'IMPACS',
    label: 'Cuenta Corriente',
    imgCard: './assets/icon/current-account-card.svg',
    imgRounded: './assets/icon/current-account-rounded.svg',
    actived: false,
  },
  saving: {
    value: 'SAVINGS',
    label: 'Cuenta Ahorro',
    imgCard: './assets/icon/saving-account-card.svg',
    imgRounded: './assets/icon/saving-account-rounded.svg',
    actived: false,
  },
  termDeposit: {
    value: 'TERM_DEPOSIT',
    label: 'Depósito a plazos',
    imgCard: './assets/icon/term-deposit-card.svg',
    imgRounded: './assets/icon/term-deposit-rounded.svg',
    actived: false,
  },
  mutualFund: {
    value: 'MUTUAL_FUNDS',
    label: 'Fondos mutuos',
    imgCard: './assets/icon/mutual-fund-card.svg',
    imgRounded: './assets/icon/mutual-fund-rounded.svg',
    actived: false,
  },
  account: { value: 'ACCOUNT', label: 'Cuentas', actived: false },
} as const satisfies Record<string, ProductTypeRecord>;

/** The kinds without `account`, which no single product has. */
export const PRODUCT_TYPES = [
  PRODUCT_TYPE.impacs,
  PRODUCT_TYPE.saving,
  PRODUCT_TYPE.termDeposit,
  PRODUCT_TYPE.mutualFund,
] as const;
