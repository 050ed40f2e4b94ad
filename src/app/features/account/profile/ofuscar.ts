type Text = string | null | undefined;

const SHOWN = 4;

/** For document and phone numbers: the last four characters stay, and the length. */
export function ofuscarDocument(value: Text): string {
  return (value ?? '').slice(-SHOWN).padStart(value?.length ?? 0, '*');
}

/** The smaller half of the name before the "@" stays, and all behind it. */
export function ofuscarEmail(value: Text): string {
  const [name = '', domain] = (value ?? '').split('@');
  const shown = name.slice(0, Math.floor(name.length / 2)).padEnd(name.length, '*');
  return domain === undefined ? shown : `${shown}@${domain}`;
}
