/** An address without the end of its first part: three characters of that, and one asterisk at least. */
export function maskedEmail(address = ''): string {
  const at = address.indexOf('@');
  return at < 0 ? '' : address.slice(0, 3) + '*'.repeat(Math.max(1, at - 4)) + address.slice(at);
}
