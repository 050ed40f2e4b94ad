import type { Area } from '../bank.ts';
import { authentication } from './authentication.ts';
import { companyChoice } from './company-choice.ts';
import { creditLine } from './credit-line.ts';
import { credits } from './credits.ts';
import { product } from './product.ts';
import { recovery } from './recovery.ts';
import { user } from './user.ts';

/** Every back-end area that answers. A new one is a file beside this one and a name in this list. */
export const AREAS: readonly Area[] = [authentication, companyChoice, creditLine, credits, product, recovery, user];
