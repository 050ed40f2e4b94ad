/** A time zone in which it is now the given hour. Draws on the credit line are only possible during the day. */
export function zoneAt(hour: number): string {
  const difference = new Date().getUTCHours() - hour;
  const behind = difference > 12 ? difference - 24 : difference;
  return `Etc/GMT${behind < 0 ? '' : '+'}${behind}`;
}
