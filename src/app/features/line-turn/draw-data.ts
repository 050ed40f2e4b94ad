/*
 * Gives the steps of a draw one shared, typed store, each value under its own storage key. It is a
 * root singleton, so pages hand over data by key instead of through navigation.
 */
import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { LineTurnValidation, SavedLineTurn } from '@bank/credit/line-turn';
import { LINE_TURN_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { Draw } from './draw';

/**
 * Each name here needs an entry in `keys` below.
 */
interface DrawSteps {
  readonly offer: ApiAnswer<LineTurnValidation>;
  readonly draw: Draw;
  readonly saveResponse: ApiAnswer<SavedLineTurn>;
}

/** What the pages of a draw on the credit line share. */
@Injectable({ providedIn: 'root' })
export class DrawData extends FlowData<DrawSteps> {
  protected readonly keys = {
    offer: LINE_TURN_DATA.initial,
    draw: LINE_TURN_DATA.data,
    saveResponse: LINE_TURN_DATA.saveResponse,
  };
}
