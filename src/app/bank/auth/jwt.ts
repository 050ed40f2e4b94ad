interface TokenTimes {
  readonly exp?: number;
  readonly iat?: number;
}

/**
 * Reads when a session token was issued (`iat`) and when it expires (`exp`), in seconds since 1970 by the bank's clock.
 * Gives `undefined` for a text that is no token, and `{}` for a token without these times. Only the bank checks the
 * signature.
 */
export function readExpiry(token: string | undefined): TokenTimes | undefined {
  try {
    const payload = (token ?? '').split('.')[1] ?? '';
    const bytes = Uint8Array.from(atob(payload.replace(/-/g, '+').replace(/_/g, '/')), (char) => char.charCodeAt(0));
    const { exp, iat } = JSON.parse(new TextDecoder().decode(bytes)) as TokenTimes;
    return { exp, iat };
  } catch {
    return undefined;
  }
}
