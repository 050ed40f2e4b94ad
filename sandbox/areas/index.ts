import type { Area } from '../rules/call.ts';
import { abroadHistory } from './abroad-history.ts';
import { authentication } from './authentication.ts';
import { authorizations } from './authorizations.ts';
import { companyChoice } from './company-choice.ts';
import { creditLine } from './credit-line.ts';
import { credits } from './credits.ts';
import { exchange } from './exchange.ts';
import { password } from './password.ts';
import { payments } from './payments.ts';
import { product } from './product.ts';
import { recovery } from './recovery.ts';
import { taxes } from './taxes.ts';
import { token } from './token.ts';
import { transferHistory } from './transfer-history.ts';
import { transferSaves } from './transfer-saves.ts';
import { transfers } from './transfers.ts';
import { user } from './user.ts';

/** All areas of the bank's API. For a new one, add a file here and its name to this list. */
export const AREAS: readonly Area[] = [
  abroadHistory,
  authentication,
  authorizations,
  companyChoice,
  creditLine,
  credits,
  exchange,
  password,
  payments,
  product,
  recovery,
  taxes,
  token,
  transferHistory,
  transferSaves,
  transfers,
  user,
];
