/** Hides part of an address: "ana.rios@example.com" becomes "****ios@example.com". */
export function obfuscateEmail(email?: string | null): string {
  if (!email) return '';
  const [name = '', domain] = email.split('@');
  return `****${name.slice(-3)}${domain === undefined ? '' : `@${domain}`}`;
}
