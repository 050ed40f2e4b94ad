type Text = string | null | undefined;

const VISIBLE_CHARACTERS = 4;

/** Hides a document or phone number, except its last four characters. */
export function ofuscarDocument(value: Text): string {
  return (value ?? '').slice(-VISIBLE_CHARACTERS).padStart(value?.length ?? 0, '*');
}

/** Hides the second half of the name before the "@". */
export function ofuscarEmail(value: Text): string {
  const [name = '', domain] = (value ?? '').split('@');
  const shown = name.slice(0, Math.floor(name.length / 2)).padEnd(name.length, '*');
  return domain === undefined ? shown : `${shown}@${domain}`;
}
