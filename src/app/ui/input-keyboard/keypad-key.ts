/** A key of the bank's keypad. Only its code is sent. What the user sees on the key changes with each layout. */
export interface KeypadKey {
  readonly key: string;
  /** What the key shows, as the bank sends it: a character, a picture as a data address or SVG markup. */
  readonly value: string;
}

/** Shown while there is no layout. Pressing it does nothing. */
export const KEY_DEF: KeypadKey = { key: '', value: '-' };
export const KEYS_DEF: readonly KeypadKey[] = Array<KeypadKey>(10).fill(KEY_DEF);

export interface KeyFace {
  readonly text: string;
  /** Address for an `<img>`, where no script runs and nothing else is loaded. */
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
