import type { DetailLine } from './detail-groups.component';
import { moneyText } from './detail-text';

const LABEL = 'COMISIÓN TOTAL (CCE + QNO)';

interface Fees {
  readonly cce: number | undefined;
  readonly qno: number | undefined;
  readonly total: number;
}

/** Fees of the clearing house and of this bank for a transfer to another bank. An unknown total is empty. */
export function clearingFees({ cce, qno, total }: Fees, symbol: string | undefined): readonly DetailLine[] {
  if (total === 0) return [{ label: LABEL }];
  if (!(total > 0)) return [{ label: LABEL, value: '' }];
  return [
    { label: 'COMISIÓN CCE', value: moneyText(cce, symbol) },
    { label: 'COMISIÓN QNO', value: moneyText(qno, symbol) },
    { label: LABEL, value: moneyText(total, symbol) },
  ];
}
