/** An accent whose letter the user hasn't typed yet: "´" before "á". */
export const isHalfLetter = (typed: string | null): boolean => /^[´`¨^~]$/.test(typed ?? '');

export const isBackspace = (event: Event): boolean => (event as InputEvent).inputType === 'deleteContentBackward';

/**
 * Gives the pasted text, or what a keyboard inserts at once. It replaces the whole old text, so the cursor goes to the
 * end. Some apps copy a letter and its accent as two characters.
 */
export function takePaste(event: Event): string {
  event.preventDefault();
  const box = event.target as HTMLInputElement;
  box.setSelectionRange(box.value.length, box.value.length);
  const { data, clipboardData } = event as InputEvent & ClipboardEvent;
  return (data ?? clipboardData?.getData('text/plain') ?? '').normalize();
}

/** Takes out the blanks around a copied text. Keyboards insert it like a key: `typed` is what has just come in. */
export function dropCopiedBlanks(box: HTMLInputElement, typed: string): void {
  const end = box.selectionEnd ?? box.value.length;
  if (typed.length > 1) box.setRangeText(typed.trim(), end - typed.length, end, 'end');
}

/** Undoes an edit, and puts the cursor back. */
export function restore(box: HTMLInputElement, text: string): void {
  const after = box.value.length - (box.selectionEnd ?? box.value.length);
  box.value = text;
  box.setSelectionRange(text.length - after, text.length - after);
}

/**
 * Takes out what `pattern` finds, the refused characters at the end of a text. In a text that comes in words, they may
 * be followed by others. A letter that is refused only because of its accent loses just the accent, wherever it is.
 */
export function dropRefused(text: string, pattern: RegExp, inWords: boolean): string {
  const accept = (letter: string) => (letter.replace(pattern, '') ? letter : letter.normalize('NFD').charAt(0));
  const plain = text.replace(/\p{Letter}/gu, accept);
  return inWords ? plain.replace(/./gu, (character) => character.replace(pattern, '')) : plain.replace(pattern, '');
}

/** Finds which part of a text the user has replaced, and with what. */
export function findChange(before: string, after: string): { start: number; removed: number; added: string } {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same++;
  return { start, removed: before.length - same - start, added: after.slice(start, after.length - same) };
}

/** Removes the new characters of a text that is too long, not the old ones. */
export function cutNew(before: string, after: string, maxlength: number): string {
  const { start, added } = findChange(before, after);
  const end = start + added.length;
  const tooMany = Math.max(0, after.length - Math.max(maxlength, before.length));
  return after.slice(0, end - tooMany) + after.slice(end);
}

/** A masked text without its separators. */
const lettersOf = (text: string, masked: boolean) => (masked ? text.replace(/[\W_]/g, '') : text);

/**
 * Shows the corrected text in the box, and keeps the cursor between the same letters. After a backspace the cursor
 * stands before a separator, so that the next backspace deletes the letter there.
 */
export function rewrite(box: HTMLInputElement, text: string, { masked = false, erased = false } = {}): void {
  if (box.value === text) return;
  const typed = box.value.slice(0, box.selectionEnd ?? undefined);
  const after = lettersOf(box.value.slice(typed.length), masked).length;
  box.value = text;
  let caret = text.length;
  while (caret > 0 && lettersOf(text.slice(caret), masked).length < after) caret--;
  // Of two blanks only one is kept. The cursor must be after it, so that the next word stays separate.
  if (!masked && typed.endsWith(' ') && text.charAt(caret) === ' ' && text.charAt(caret - 1) !== ' ') caret++;
  while (masked && erased && caret > 0 && lettersOf(text.charAt(caret - 1), masked) === '') caret--;
  box.setSelectionRange(caret, caret);
}
