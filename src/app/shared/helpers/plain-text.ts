/** The text of a message for a dialog, without its markup. For places that show plain text. */
export function plainText(markup: string): string {
  const { body } = new DOMParser().parseFromString(markup.replace(/<br\s*\/?>/gi, ' '), 'text/html');
  return body.textContent;
}
