/** Hides the end of an address's first part: three characters stay, and there is at least one asterisk. */
export function maskedEmail(address = ''): string {
  const at = address.indexOf('@');
  return at < 0 ? '' : address.slice(0, 3) + '*'.repeat(Math.max(1, at - 4)) + address.slice(at);
}
