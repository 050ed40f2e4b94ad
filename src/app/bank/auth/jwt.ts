/**
 * Reads when a session token expires (`exp`, seconds since 1970). Gives `undefined` for a text that is no token, and
 * `{}` for a token without an expiry. Only the bank checks the signature.
 */
export function readExpiry(token: string | undefined): { readonly exp?: number } | undefined {
  try {
    const payload = (token ?? '').split('.')[1] ?? '';
    const bytes = Uint8Array.from(atob(payload.replace(/-/g, '+').replace(/_/g, '/')), (char) => char.charCodeAt(0));
    const { exp } = JSON.parse(new TextDecoder().decode(bytes)) as { exp?: number };
    return { exp };
  } catch {
    return undefined;
  }
}
