import type { ConvertedCommission } from '@operations/transfer-steps/transfer-steps';
import { ScheduleHelper } from '@shared/helpers/schedule.helper';
import type { SendType } from '@shared/tables/transfer-types.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** A way to send money to another bank, as shown to the user. */
export interface Way {
  /** Why the user can't choose this way, if so. */
  readonly obstacle?: { readonly title: string; readonly text: string };
  readonly fee?: number;
  readonly feeSymbol?: string;
  /** The fee in the currency of the charge account, if the bank has told enough. */
  readonly convertedFee?: number;
  /** When the money arrives if sent now. Empty if the timetable has no entry. */
  readonly deliverySchedule: string;
}

const IMMEDIATE = '10 minutos';
const OTHER_CURRENCY = 'Recuerda que la moneda de operación debe ser la misma que de la cuenta de cargo';
const WITH_TICKET = 'Al usar un ticket de tipo de cambio especial solo puedes hacerlo con envio CCE';
const NOT_OFFERED = 'La entidad financiera de la cuenta destino no tiene disponible este tipo de envío.';

export function wayOf(sendType: SendType, commission: ConvertedCommission, now: Date): Way {
  const { commissionCce: cce, commissionCcei: ccei, commissionBcr: bcr } = commission;
  switch (sendType) {
    case 'CCEI':
      return {
        obstacle: cce.immediate ? undefined : closed('CCE inmediata', cce.messageImmediate),
        fee: cce.commissionTotalImmediate,
        feeSymbol: cce.currencySymbol,
        convertedFee: ccei.conversionValue,
        deliverySchedule: IMMEDIATE,
      };
    case 'CCE':
      return {
        obstacle: cce.deferred ? undefined : closed('CCE diferida', cce.messageDeferred),
        fee: cce.commissionTotalDeferred,
        feeSymbol: cce.currencySymbol,
        convertedFee: cce.conversionValue,
        deliverySchedule: ScheduleHelper.creditingTime(COMPANY_INFO.transferSchedules.cce, now),
      };
    case 'BCR':
      return {
        obstacle: Number(bcr.amount)
          ? undefined
          : { title: 'Lo sentimos, no puedes utilizar BCR', text: whyNotBcr(bcr.message) },
        fee: bcr.amount,
        feeSymbol: bcr.currencySymbol,
        convertedFee: bcr.conversionValue,
        deliverySchedule: ScheduleHelper.creditingTime(COMPANY_INFO.transferSchedules.bcr, now),
      };
  }
}

const closed = (name: string, words?: { readonly header?: string; readonly body?: string } | null) => ({
  title: words?.header || `Lo sentimos, no puedes utilizar ${name}`,
  text: words?.body ?? '',
});

/** Some texts of the bank are technical, so the user gets another one. */
function whyNotBcr(message: string | null | undefined): string {
  if (!message) return NOT_OFFERED;
  if (message.includes('5,000') || message.includes('no se encuentra disponible')) return message;
  return message.includes('operación') ? OTHER_CURRENCY : WITH_TICKET;
}
