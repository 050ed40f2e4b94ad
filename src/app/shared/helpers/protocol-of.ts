/** For example "https:", or `undefined` if the text is not a complete address. */
export function protocolOf(address: string): string | undefined {
  try {
    return new URL(address).protocol;
  } catch {
    return undefined;
  }
}
