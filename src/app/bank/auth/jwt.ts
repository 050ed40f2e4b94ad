/**
 * The expiry (`exp`, seconds since the epoch) that a session token names. Nothing is answered for a text
 * that is no such token, and `{}` for one without an expiry. The bank checks the signature, not the app.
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
