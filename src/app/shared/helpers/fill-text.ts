/** Text that people typed, or that the bank sent as plain text, made fit to stand in markup. */
export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Puts plain texts into the placeholders of a message (`{value}`); one without a text stays as it is. */
export const fillText = (message: string, texts: Readonly<Record<string, string>>): string =>
  message.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const text = Object.hasOwn(texts, name) ? texts[name] : undefined;
    return text === undefined ? placeholder : escapeHtml(text);
  });
