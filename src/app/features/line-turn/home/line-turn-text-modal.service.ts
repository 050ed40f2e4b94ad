import { inject, Injectable } from '@angular/core';
import { BottomSheetService } from '@operations/bottom-sheet/bottom-sheet.service';
import type { Draw } from '../draw';
import { LINE_TURN_MODALS } from '../line-turn.constants';
import { LineTurnTextModalComponent } from './line-turn-text-modal.component';

export type LineTurnText = (typeof LINE_TURN_MODALS)[keyof typeof LINE_TURN_MODALS];

/** The `data` is stored by the sheet that confirms the draw. */
type LineTurnSheet = LineTurnText & { readonly data?: Draw };

/** Heights of the contents in pixels. All others have the longest text. */
const HEIGHTS: Readonly<Partial<Record<LineTurnText['value'], number>>> = { TEA: 230, PAY: 190 };
const LONGEST_HEIGHT = 250;

/** Opens the sheets with explanations. */
@Injectable({ providedIn: 'root' })
export class LineTurnTextModalService {
  private readonly sheets = inject(BottomSheetService);

  /** Answers whether the draw was stored. `undefined` when the user closed the sheet. */
  async presentModal(props: LineTurnSheet): Promise<boolean | undefined> {
    const look = { label: props.header, content: this.lineTurnType(props) };
    const closing = await this.sheets.open<{ success: boolean }>(LineTurnTextModalComponent, props, look);
    return closing.data?.success;
  }

  /** Height of the sheet's content. */
  lineTurnType({ value }: Pick<LineTurnText, 'value'>): number {
    return HEIGHTS[value] ?? LONGEST_HEIGHT;
  }
}
