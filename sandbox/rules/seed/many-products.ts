/*
 * Supplies two companies whose numbers of products lie on both sides of the limit at which the
 * list changes. The companies and their products are separate lists, joined by company id, and
 * both are built with the shared factories.
 */
import type { Company, Product } from '../records.ts';
import { company, product, USUAL_RATE } from './companies.ts';

/**
 * From eleven products on, the app's list first shows one kind of product. One company here has ten, the other eleven.
 */
export const seedManyProductsCompanies = (): Company[] => [
  company('C121', 'Lácteos Cumbre Serena S.A.C.', '20991200011', USUAL_RATE),
  company('C122', 'Confecciones Ribera Altiva del Mantaro S.A.C.', '20991200022', USUAL_RATE),
];

/**
 * The number of rows is what matters: C121 has 4 + 3 + 2 + 1 = 10 and C122 has 6 + 3 + 1 + 1 = 11.
 * One more row for C121, or one less for C122, and both would be on the same side of the limit.
 * C122 also has the extremes for the layout: a balance of 9,876,543.21, a negative one and a long
 * alias.
 */
export const seedManyProducts = (): Product[] => [
  product('C121', 'IMPACS', 'PEN', '200-3001210011', 4_120_000),
  product('C121', 'IMPACS', 'PEN', '200-3001210028', 1_875_040, 'Acopio'),
  product('C121', 'IMPACS', 'USD', '200-3001210035', 930_000),
  product('C121', 'IMPACS', 'PEN', '200-3001210042', 215_990),
  product('C121', 'SAVINGS', 'PEN', '200-3001210059', 6_300_000),
  product('C121', 'SAVINGS', 'USD', '200-3001210066', 120_075),
  product('C121', 'SAVINGS', 'PEN', '200-3001210073', 48_000),
  product('C121', 'TERM_DEPOSIT', 'PEN', '200-3001210080', 8_000_000),
  product('C121', 'TERM_DEPOSIT', 'USD', '200-3001210097', 1_500_000),
  product('C121', 'MUTUAL_FUNDS', 'PEN', '200-3001210103', 2_240_500),
  product('C122', 'IMPACS', 'PEN', '200-3001220010', 987_654_321, 'Cobranzas de Lima y provincias'),
  product('C122', 'IMPACS', 'PEN', '200-3001220027', 3_310_000),
  product('C122', 'IMPACS', 'PEN', '200-3001220034', 1_204_410, 'Hilos'),
  product('C122', 'IMPACS', 'USD', '200-3001220041', 2_750_000),
  product('C122', 'IMPACS', 'USD', '200-3001220058', 64_030),
  product('C122', 'IMPACS', 'PEN', '200-3001220065', -35_000),
  product('C122', 'SAVINGS', 'PEN', '200-3001220072', 5_000_000),
  product('C122', 'SAVINGS', 'PEN', '200-3001220089', 730_015),
  product('C122', 'SAVINGS', 'USD', '200-3001220096', 410_000),
  product('C122', 'TERM_DEPOSIT', 'PEN', '200-3001220102', 12_000_000),
  product('C122', 'MUTUAL_FUNDS', 'USD', '200-3001220119', 1_866_200),
];
