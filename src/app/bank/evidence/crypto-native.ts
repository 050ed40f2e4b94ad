import { defer, map, Observable, switchMap } from 'rxjs';

const HMAC_SHA256 = { name: 'HMAC', hash: 'SHA-256' };

/** The key's text is used as it is, also when it looks like Base64. */
export function importCryptoKeyHmac(key: string): Observable<CryptoKey> {
  return defer(() => crypto.subtle.importKey('raw', new TextEncoder().encode(key), HMAC_SHA256, true, ['sign']));
}

/** Signs the JSON text of the data. The order of the members matters. */
export function sign(algorithm: string, key: CryptoKey, data: unknown): Observable<ArrayBuffer> {
  return defer(() => crypto.subtle.sign(algorithm, key, new TextEncoder().encode(JSON.stringify(data))));
}

/** Signature in Base64. With it the bank checks that an operation was not changed on the way. */
export function generateHmac(key: string, data: unknown): Observable<string> {
  return importCryptoKeyHmac(key).pipe(
    switchMap((cryptoKey) => sign('HMAC', cryptoKey, data)),
    map((tag) => btoa(String.fromCharCode(...new Uint8Array(tag)))),
  );
}
