import type { MovementDetail } from '@bank/product/product-movement-response';
import type { OperationRow } from '@operations/history/operation-rows/operation-rows.component';
import { TitleCasePipe } from '@ui/pipes/title-case.pipe';

const titleCase = new TitleCasePipe();

export interface MovementRow extends OperationRow {
  readonly movement: MovementDetail;
}

/** A movement as a row of a list, with one of its two dates. */
export function movementRow(
  movement: MovementDetail,
  by: 'operationDate' | 'processDate' = 'operationDate',
): MovementRow {
  const { title, operationNumber, amount, currency } = movement;
  return {
    title: titleCase.transform(title),
    number: `Nº Sol: ${operationNumber}`,
    day: movement[by],
    amounts: [{ amount, symbol: currency?.symbol }],
    movement,
  };
}
