export interface ProductTypeRecord {
  /** Code that the back end gives a product. */
  readonly value: string;
  readonly label: string;
  readonly imgCard?: string;
  readonly imgRounded?: string;
  /** Whether the chip of the product list starts chosen. */
  readonly actived: boolean;
}

/** Kinds of product; `account` stands for current and savings accounts together in the product list's filter. */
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

/** The kinds that a single product can have. */
export const PRODUCT_TYPES = [
  PRODUCT_TYPE.impacs,
  PRODUCT_TYPE.saving,
  PRODUCT_TYPE.termDeposit,
  PRODUCT_TYPE.mutualFund,
] as const;
