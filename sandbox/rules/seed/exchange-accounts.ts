/*
 * Adds two companies and their accounts in soles and dollars, built with the shared factories, for
 * trying out exchanges.
 */
import type { Company, Product } from '../records.ts';
import { company, product, USUAL_RATE } from './companies.ts';

/** A group for exchanges: in the first company, one account in each currency can't take part. */
export const seedExchangeCompanies = (): Company[] => [
  company('C191', 'Importaciones Vientoclaro S.A.C.', '20991900011', USUAL_RATE, { twoSignaturesFrom: 500_000 }),
  company('C192', 'Repuestos Altamarea E.I.R.L.', '20991900022', USUAL_RATE),
];

/**
 * The aliases restrict nothing. SITUATIONS in movements.ts lists the two special accounts by
 * identifier, so change an identifier in both places.
 */
export const seedExchangeProducts = (): Product[] => [
  product('C191', 'IMPACS', 'PEN', '200-3001910011', 1_000_000),
  product('C191', 'SAVINGS', 'PEN', '200-3001910028', 250_000, 'Solo abonos'),
  product('C191', 'IMPACS', 'USD', '200-3001910035', 500_000),
  product('C191', 'SAVINGS', 'USD', '200-3001910042', 120_000, 'Bloqueada'),
  product('C192', 'IMPACS', 'PEN', '200-3001920010', 840_000),
  product('C192', 'IMPACS', 'USD', '200-3001920027', 210_000),
];
