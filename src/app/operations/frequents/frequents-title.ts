import type { TransferType } from '@shared/tables/transfer-types.constants';

const TITLES: Readonly<Record<TransferType['code'], string>> = {
  THIRD: 'T. a terceros frecuentes',
  OWN: 'T. entre cuentas frecuentes',
  ABROAD: 'T. al exterior frecuentes',
};

/** Title of the list of all frequent transfers of a kind, or of all frequent service payments. */
export const frequentsTitle = (kind: TransferType | undefined): string =>
  kind ? TITLES[kind.code] : 'Pago de servicios frecuentes';
