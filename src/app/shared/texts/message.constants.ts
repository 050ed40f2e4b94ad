import { MESSAGE_ACCOUNT } from './message-account.constants';
import { MESSAGE_EXCHANGE } from './message-exchange.constants';
import { MESSAGE_PAYMENT } from './message-payment.constants';
import { MESSAGE_SESSION } from './message-session.constants';
import { MESSAGE_TRANSFER } from './message-transfer.constants';

/** Every dialog that a screen picks by name, as in `alertService.warn(MESSAGE.noNetwork)`. */
export const MESSAGE = {
  ...MESSAGE_SESSION,
  ...MESSAGE_TRANSFER,
  ...MESSAGE_PAYMENT,
  ...MESSAGE_EXCHANGE,
  ...MESSAGE_ACCOUNT,
} as const;
