import type { InputRecord } from '../stand-ins/shell-plugins.model';

/** Code of everything that the collector's tables don't list, such as the "input" event. */
const UNLISTED = 11;

const INPUT_CODES: Readonly<Record<string, number>> = {
  text: 0,
  password: 1,
  checkbox: 2,
  radio: 3,
  submit: 4,
  reset: 5,
  file: 6,
  number: 7,
  date: 8,
  'select-one': 9,
  'select-multiple': 10,
};

/**
 * Reports each edit of the fields that are on the page now, not of later ones. The value of a secret field is never
 * reported: a password field, also while its text is shown, and any field inside `data-secret`.
 */
export function initializeInput({ listener }: { readonly listener: (record: InputRecord) => void }): void {
  for (const field of document.querySelectorAll<HTMLInputElement | HTMLSelectElement>('input, select')) {
    let wasPassword = field.type === 'password';
    field.addEventListener('input', () => {
      wasPassword ||= field.type === 'password';
      const secret = wasPassword || field.closest('[data-secret]') !== null;
      listener({
        eventType: UNLISTED,
        elementId: field.id,
        elementName: field.name,
        inputType: INPUT_CODES[field.type] ?? UNLISTED,
        sourceClassName: '',
        inputText: secret ? '' : field.value,
      });
    });
  }
}
