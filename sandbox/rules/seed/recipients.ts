import type { CurrencyCode } from '../money.ts';

export interface Holder {
  readonly name: string;
  readonly documentType: 'RUC' | 'DNI' | 'CE' | 'PASSPORT';
  readonly document: string;
}

export interface OutsideAccount extends Holder {
  /** Account number with hyphens, or the CCI of another bank. */
  readonly account: string;
}

const holder = (name: string, document: string): Holder => ({
  name,
  documentType: document.length === 11 ? 'RUC' : 'DNI',
  document,
});

/** Accounts at this bank that don't belong to the demo companies. */
export const NEIGHBOURS: readonly (OutsideAccount & {
  readonly currency: CurrencyCode;
  readonly productCode: 'CURRENT' | 'SAVINGS';
})[] = [
  {
    ...holder('Hilados Cumbrealta S.A.C.', '20990000511'),
    account: '200-4001000017',
    currency: 'PEN',
    productCode: 'CURRENT',
  },
  {
    ...holder('Ana Lucía Prado Medina', '49000021'),
    account: '200-4001000024',
    currency: 'PEN',
    productCode: 'SAVINGS',
  },
  {
    ...holder('Importaciones Velamar S.A.', '20990000533'),
    account: '200-4001000031',
    currency: 'USD',
    productCode: 'CURRENT',
  },
  {
    ...holder('Raúl Tineo Carhuas', '49000043'),
    account: '200-4001000048',
    currency: 'USD',
    productCode: 'SAVINGS',
  },
];

/** Accounts at other banks with their own holders. The first one belongs to the company C1. */
export const ABROAD_OF_BANK: readonly OutsideAccount[] = [
  { ...holder('Textiles Quillavanta S.A.C.', '20990000011'), account: '01120000020001234552' },
  { ...holder('Botones del Norte E.I.R.L.', '20990000612'), account: '00219300111122233344' },
  { ...holder('Carla Espejo Huamán', '49000062'), account: '00920400122233344455' },
  { ...holder('Cueros Altoandino S.R.L.', '20990000634'), account: '03810200133344455566' },
];

const NAMES = [
  'Comercial Ríoverde S.A.C.',
  'Servicios Kantuta E.I.R.L.',
  'Almacenes Puertosol S.A.',
  'Luis Yarlequé Soto',
];

/** The holder of all other CCIs. */
export function holderOf(cci: string): Holder {
  const known = ABROAD_OF_BANK.find(({ account }) => account === cci);
  if (known) return known;
  const number = Number(cci.slice(-6));
  const name = NAMES[number % NAMES.length] ?? '';
  return holder(name, name.startsWith('Luis') ? `49${cci.slice(-6)}` : `20995${cci.slice(-6)}`);
}

/** Why the other bank refuses money for an account, by the last two digits of the CCI: code and text. */
export const CCI_REFUSALS: Readonly<Record<string, readonly [code: string, message: string]>> = {
  '01': ['AC01', 'La cuenta de destino no existe. Verifica el CCI.'],
  '03': ['AG03', 'El banco de destino no admite esta operación.'],
  '06': ['AC06', 'La cuenta de destino está bloqueada.'],
  '07': ['AC07', 'La cuenta de destino está cerrada.'],
  11: ['AC11', 'La moneda de la cuenta de destino es distinta a la de la operación.'],
  14: ['AC14', 'La cuenta de destino no recibe transferencias.'],
};

interface Bank {
  readonly shortName: string;
  readonly shortDisplay: string;
  readonly longDisplay: string;
  /** Possible ways to send money to it. */
  readonly cce: boolean;
  readonly immediate: boolean;
  readonly bcr: boolean;
}

const bank = (shortName: string, shortDisplay: string, longDisplay: string, ways = 'immediate cce bcr'): Bank => ({
  shortName,
  shortDisplay,
  longDisplay,
  cce: ways.includes('cce'),
  immediate: ways.includes('immediate'),
  bcr: ways.includes('bcr'),
});

/** Banks by the first three digits of the CCI. */
export const BANKS: Readonly<Record<string, Bank>> = {
  '002': bank('CREDITO', 'BCP', 'Banco de Crédito del Perú'),
  '007': bank('CITIBANK', 'Citibank', 'Citibank del Perú', 'cce bcr'),
  '009': bank('SCOTIABANK', 'Scotiabank', 'Scotiabank Perú'),
  '011': bank('CONTINENTAL', 'BBVA', 'BBVA Perú'),
  '018': bank('NACION', 'Banco de la Nación', 'Banco de la Nación', 'cce'),
  '038': bank('B.I.F.', 'BanBif', 'Banco Interamericano de Finanzas'),
  '049': bank('MIBANCO', 'Mibanco', 'Mibanco', 'immediate cce'),
  // This bank itself, which can't be reached through the clearing house.
  '099': bank('QUENORA', 'Quenora', 'Quenora', ''),
};
