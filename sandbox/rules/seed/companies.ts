/*
 * Turns short rows into the companies and products that the bank starts with. Two factories fill
 * in the defaults and the derived fields, and the two seed functions call them anew each time, so
 * a caller gets its own arrays and records. The rate objects passed as USUAL_RATE and the currency
 * entries inside those records are shared, however. A product points to its company by id alone,
 * and nothing here checks that this company exists. Other seed files build their rows with the
 * same factories.
 */
import { CURRENCIES, type CurrencyCode } from '../money.ts';
import type { Company, Product, ProductType } from '../records.ts';

/**
 * `signing` is spread last, so what it contains replaces the defaults and the rest stays. C3
 * passes only `twoSignaturesFrom: 0` and keeps the limit of 500_000_000, while C1 replaces both.
 * With the default Infinity, no finite amount reaches the threshold for a second signature. As
 * `signing` comes after `rate`, a company without a rate has to pass undefined in its place, as C3
 * does.
 */
export const company = (
  id: string,
  name: string,
  documentNumber: string,
  rate?: Company['rate'],
  signing: Partial<Pick<Company, 'twoSignaturesFrom' | 'limit'>> = {},
): Company => ({
  id,
  name,
  documentType: 'RUC',
  documentNumber,
  rate,
  twoSignaturesFrom: Infinity,
  limit: 500_000_000,
  ...signing,
});

/**
 * One object for all companies that name it, so a change to a field at run time would reach all of
 * them. The figures equal GENERAL_RATE in exchange.ts but are written separately: an edit here
 * doesn't change them there.
 */
export const USUAL_RATE = { purchase: '3.690', sale: '3.775', betterAny: false };

/** For companies without a rate, the request for it fails. */
export const seedCompanies = (): Company[] => [
  company(
    'C1',
    'Textiles Quillavanta S.A.C.',
    '20990000011',
    { purchase: '3.712', sale: '3.758', betterAny: true },
    { twoSignaturesFrom: 1_000_000, limit: 10_000_000 },
  ),
  company('C2', 'Distribuidora Norpampa E.I.R.L.', '20990000022', USUAL_RATE),
  company('C3', 'Servicios Logísticos Andariega del Pacífico Sur S.A.C.', '20990000033', undefined, {
    twoSignaturesFrom: 0,
  }),
  company('C4', 'Inversiones Lumaraya S.R.L.', '20990000044', USUAL_RATE),
  company('C5', 'Molinos Ocrevilla S.A.', '20990000055', { purchase: '3.705', sale: '3.762', betterAny: true }),
  company('C6', 'Panadería Trigal de Ayavante E.I.R.L.', '20990000066', USUAL_RATE),
  company('C7', 'Fondo Patrimonial Serquén S.A.', '20990000077', USUAL_RATE),
  company('C8', 'Cafetería Neblina Verde S.A.C.', '20990000088', USUAL_RATE),
  company('C9', 'Estudio Contable Rivasol S.R.L.', '20990000099', USUAL_RATE),
  company('C10', 'Ferretería Clavorrojo E.I.R.L.', '20990000100', USUAL_RATE),
  company('C11', 'Agrícola Valle Tamboreal S.A.C.', '20990000111', USUAL_RATE),
  company('C12', 'Transportes Rumbofirme S.A.C.', '20990000122', USUAL_RATE),
  company('C13', 'Botica Flor de Quenual E.I.R.L.', '20990000133', USUAL_RATE),
  company('C14', 'Constructora Piedramarca S.A.C.', '20990000144', USUAL_RATE),
  company('C15', 'Imprenta Tintaserena S.R.L.', '20990000155', USUAL_RATE),
  company('C16', 'Pesquera Bahía Lunarenga S.A.', '20990000166', USUAL_RATE),
  company('C131', 'Panadería Alborada del Rímac E.I.R.L.', '20991300001', USUAL_RATE),
  company('C171', 'Bazar Puntomira E.I.R.L.', '20991700001', USUAL_RATE),
];

/**
 * The second text is only the first half of a short description: `product` adds the currency's
 * description after it. Because the keys are all of ProductType, a new type without texts doesn't
 * compile.
 */
const TYPES: Record<ProductType, readonly [description: string, short: string]> = {
  IMPACS: ['Cuenta Corriente', 'Corriente'],
  SAVINGS: ['Cuenta de Ahorros', 'Ahorros'],
  TERM_DEPOSIT: ['Depósito a plazo', 'a plazo'],
  MUTUAL_FUNDS: ['Fondo mutuo', 'de fondo mutuo'],
};

/**
 * The id is "P" and the last seven characters of the identifier: '200-3001234567' becomes
 * 'P1234567'. Two identifiers with the same ending would get the same id, even in different
 * companies. 200-3003300014 of C3 and 200-3013300017 of C13 differ in their ids only by the last
 * digit, so compare the endings before adding a row. `cents` is passed on as it is: null isn't
 * turned into 0, and a negative balance is possible.
 */
export const product = (
  companyId: string,
  type: ProductType,
  currency: CurrencyCode,
  identifier: string,
  cents: number | null,
  alias = '',
): Product => ({
  id: `P${identifier.slice(-7)}`,
  companyId,
  type,
  currency: CURRENCIES[currency],
  identifier,
  alias,
  description: TYPES[type][0],
  shortDescription: `${TYPES[type][1]} ${CURRENCIES[currency].description}`,
  cents,
});

/** In the order on screen. Balances in cents; with null, the answer contains no balance for the product. */
export const seedProducts = (): Product[] => [
  product('C1', 'IMPACS', 'PEN', '200-3001234567', 12_543_055, 'Planilla'),
  product('C1', 'SAVINGS', 'PEN', '200-3001234574', -123_450),
  product('C1', 'IMPACS', 'USD', '200-3001234581', 1_820_000),
  product('C1', 'SAVINGS', 'EUR', '200-3001234598', 315_000),
  product('C1', 'TERM_DEPOSIT', 'PEN', '200-3001234604', 5_000_000),
  product('C1', 'MUTUAL_FUNDS', 'USD', '200-3001234611', null),
  product('C2', 'SAVINGS', 'PEN', '200-3002200012', 0),
  product('C2', 'IMPACS', 'PEN', '200-3002200029', 4_871_290, 'Proveedores'),
  product('C2', 'IMPACS', 'USD', '200-3002200036', 962_075),
  product('C2', 'TERM_DEPOSIT', 'USD', '200-3002200043', 2_500_000),
  product('C3', 'IMPACS', 'PEN', '200-3003300014', 148_230_710, 'Operaciones Lima y Callao'),
  product('C3', 'IMPACS', 'PEN', '200-3003300021', 730_000, 'Combustible'),
  product('C3', 'IMPACS', 'PEN', '200-3003300038', 1_205_566, 'Peajes'),
  product('C3', 'SAVINGS', 'PEN', '200-3003300045', 9_999_999),
  product('C3', 'SAVINGS', 'PEN', '200-3003300052', 25),
  product('C5', 'IMPACS', 'PEN', '200-3005500018', 8_640_320),
  product('C5', 'IMPACS', 'USD', '200-3005500025', 1_215_000),
  product('C6', 'IMPACS', 'PEN', '200-3006600010', 1_534_280),
  product('C6', 'SAVINGS', 'PEN', '200-3006600027', 620_000),
  product('C7', 'TERM_DEPOSIT', 'PEN', '200-3007700012', 30_000_000),
  product('C7', 'MUTUAL_FUNDS', 'USD', '200-3007700029', 4_150_000),
  product('C8', 'IMPACS', 'PEN', '200-3008800014', 250_000),
  product('C8', 'SAVINGS', 'PEN', '200-3008800021', 100_000),
  product('C8', 'IMPACS', 'USD', '200-3008800038', 50_000),
  product('C8', 'SAVINGS', 'USD', '200-3008800045', 0),
  product('C9', 'IMPACS', 'PEN', '200-3009900016', 2_280_640),
  product('C10', 'IMPACS', 'PEN', '200-3010000011', 1_127_900),
  product('C10', 'SAVINGS', 'USD', '200-3010000028', 340_015),
  product('C11', 'IMPACS', 'PEN', '200-3011100013', 5_475_000),
  product('C11', 'IMPACS', 'USD', '200-3011100020', 3_300_050),
  product('C12', 'IMPACS', 'PEN', '200-3012200015', 1_890_475),
  product('C13', 'IMPACS', 'PEN', '200-3013300017', 764_210),
  product('C14', 'IMPACS', 'PEN', '200-3014400019', 22_360_000),
  product('C131', 'IMPACS', 'PEN', '200-3001300011', 1_250_000),
  product('C171', 'IMPACS', 'PEN', '200-3001700011', 3_418_025, 'Caja del bazar'),
  product('C171', 'SAVINGS', 'PEN', '200-3001700028', 1_205_000),
  product('C171', 'IMPACS', 'USD', '200-3001700035', 284_060),
];
