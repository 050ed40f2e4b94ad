import { GlobalHelper } from '@shared/helpers/global.helper';
import type { SelectOption } from '@shared/tables/select-option';

interface SheetContent {
  readonly options: readonly SelectOption[];
  readonly header?: string;
  /** A second button under "Aceptar", or the box that marks all options. */
  readonly extraRow?: boolean;
}

interface Window {
  readonly height: number;
  readonly ios: boolean;
  /** How many times larger than normal the text is. */
  readonly textGrowth: number;
}

/** Heights in pixels, with text of the normal size. */
const ROW = 64;
const ROW_WITH_DETAIL = 82;
const GAP = 8;
const BUTTON_AREA = 92;
const EXTRA_ROW = 44;

/** Height of a sheet of options as a share of the window: enough for all rows, or nearly the whole window. */
export function sheetBreakpoint(
  { options, header, extraRow }: SheetContent,
  { height, ios, textGrowth }: Window,
): number {
  const tallest = ios ? 1 : 0.9;
  const usable = height - (ios ? 57 : 30);
  const title = header ? (ios ? 82 : 94) : 20;
  const rows = options.reduce((sum, { detail }) => sum + (detail ? ROW_WITH_DETAIL : ROW), -GAP);
  const content = (rows + title + BUTTON_AREA + (extraRow ? EXTRA_ROW : 0)) * textGrowth;
  if (content >= usable * tallest) return tallest;
  return GlobalHelper.roundedToFixed(content / usable + (options.length > 3 ? 0.02 : 0));
}
