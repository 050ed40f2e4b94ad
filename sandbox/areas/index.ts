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

/** Every back-end area that answers. A new one is a file beside this one and a name in this list. */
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
