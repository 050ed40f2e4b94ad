/** Makes plain text safe within markup. For text that users typed or that the bank sent. */
export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Puts plain texts into the placeholders of a message (`{value}`). A placeholder without a text stays. */
export const fillText = (message: string, texts: Readonly<Record<string, string>>): string =>
  message.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const text = Object.hasOwn(texts, name) ? texts[name] : undefined;
    return text === undefined ? placeholder : escapeHtml(text);
  });
