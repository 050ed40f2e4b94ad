/** A dead key was pressed, its letter is still to come: "´" before "á". */
export const isHalfLetter = (event: Event): boolean => {
  const { isComposing, data } = event as InputEvent;
  return isComposing && /^[´`¨^~]$/.test(data ?? '');
};

export const isBackspace = (event: Event): boolean => (event as InputEvent).inputType === 'deleteContentBackward';

/** The pasted text. It takes the place of the whole old one, so the caret goes to the end, wherever it stood. */
export function takePaste(event: ClipboardEvent): string {
  event.preventDefault();
  const box = event.target as HTMLInputElement;
  box.setSelectionRange(box.value.length, box.value.length);
  return event.clipboardData?.getData('text/plain') ?? '';
}

/** Undoes an edit, and puts the cursor back. */
export function restore(box: HTMLInputElement, text: string): void {
  const after = box.value.length - (box.selectionEnd ?? box.value.length);
  box.value = text;
  box.setSelectionRange(text.length - after, text.length - after);
}

/** The digits and letters of a masked text: its separators come and go. */
const lettersOf = (text: string, masked: boolean) => (masked ? text.replace(/[\W_]/g, '') : text);

/**
 * Puts the corrected text into the box that the user is typing in and leaves the caret between the same letters.
 * After a backspace it stands before a separator, so that the next one takes the letter there.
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
