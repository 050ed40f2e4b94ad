import type { RateComparison } from '@bank/exchange/exchange-quote';
import { escapeHtml } from '@shared/helpers/fill-text';
import { AlertType, type DialogRecord } from '@shared/texts/alert.types';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';

const STAR = '<ion-icon class="icon-size-16" src="./assets/icon/star.svg"></ion-icon>';

/**
 * The dialog at the end of a reserved rate. `operation` is "VENTA" or "COMPRA"; the second button leads back
 * to where the flow began, so the flow names it.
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
