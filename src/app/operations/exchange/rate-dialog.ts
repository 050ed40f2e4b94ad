import type { RateComparison } from '@bank/exchange/exchange-quote';
import { escapeHtml } from '@shared/helpers/fill-text';
import { AlertType, type DialogRecord } from '@shared/texts/alert.types';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';

const STAR = '<ion-icon class="icon-size-16" src="./assets/icon/star.svg"></ion-icon>';

/** How the bank's words about an expired rate are shown. */
export const RATE_ENDED: DialogRecord = {
  type: AlertType.alert,
  buttonFirstLabel: 'Solicitar nuevo tipo de cambio',
};

/**
 * The dialog that offers a new rate when the reserved one has expired. `operation` is "VENTA" or "COMPRA". The flow
 * gives the text of the second button, which leads back to its start.
 */
export function rateDialog(
  comparison: RateComparison['result'],
  offer: { readonly operation: string; readonly rate: string | number },
  buttonSecondLabel: string,
): DialogRecord {
  const rate = `${escapeHtml(offer.operation)}: <b>${escapeHtml(String(offer.rate))}</b>`;
  const dialogs: Record<RateComparison['result'], DialogRecord> = {
    BETTER: {
      ...MESSAGE_EXCHANGE.moneyExchangeBetterRate,
      message: `Lo actualizamos a las nuevas condiciones del mercado.<br>${STAR} ${rate} ${STAR}<br>¿Deseas continuar?`,
    },
    WORST: {
      ...MESSAGE_EXCHANGE.moneyExchangeWorstRate,
      message: `Lo actualizamos a las nuevas condiciones del mercado. ¿Deseas continuar?<br>${rate}`,
    },
    SAME: MESSAGE_EXCHANGE.moneyExchangeEqualRate,
  };
  return { ...dialogs[comparison], type: AlertType.alert, buttonSecondLabel };
}
