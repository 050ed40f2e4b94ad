/** A key of the bank's keypad. Only the code is ever sent: the face belongs to this layout and to the user's eyes. */
export interface KeypadKey {
  readonly key: string;
  /** The face as the bank gives it: a character, a picture's data address or SVG markup. */
  readonly value: string;
}

/** Stands in while there is no layout; pressing it does nothing. */
export const KEY_DEF: KeypadKey = { key: '', value: '-' };
export const KEYS_DEF: readonly KeypadKey[] = Array<KeypadKey>(10).fill(KEY_DEF);

export interface KeyFace {
  readonly text: string;
  /** Address for an `<img>`, in which no script runs and nothing is loaded. */
  readonly picture?: string;
}

export function keyFace(value: string): KeyFace {
  if (value.startsWith('data:image/')) return { text: '', picture: value };
  const { body } = new DOMParser().parseFromString(value, 'text/html');
  const drawing = body.querySelector('svg');
  if (drawing) {
    const markup = new XMLSerializer().serializeToString(drawing);
    const text = drawing.querySelector('title, text')?.textContent.trim() ?? '';
    return { text, picture: `data:image/svg+xml,${encodeURIComponent(markup)}` };
  }
  const picture = body.querySelector('img')?.getAttribute('src');
  if (picture?.startsWith('data:image/')) return { text: '', picture };
  for (const code of body.querySelectorAll('script, style')) code.remove();
  return { text: body.textContent.trim() };
}
