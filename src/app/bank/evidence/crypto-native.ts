import { defer, map, Observable, switchMap } from 'rxjs';

const HMAC_SHA256 = { name: 'HMAC', hash: 'SHA-256' };

/** The key is the text itself, even when it looks like Base64. */
export function importCryptoKeyHmac(key: string): Observable<CryptoKey> {
  return defer(() => crypto.subtle.importKey('raw', new TextEncoder().encode(key), HMAC_SHA256, true, ['sign']));
}

/** Signs the compact JSON text of the data; the order of its members counts. */
export function sign(algorithm: string, key: CryptoKey, data: unknown): Observable<ArrayBuffer> {
  return defer(() => crypto.subtle.sign(algorithm, key, new TextEncoder().encode(JSON.stringify(data))));
}

/** Signature in Base64 by which the bank knows that an operation arrived as it was sent. */
export function generateHmac(key: string, data: unknown): Observable<string> {
  return importCryptoKeyHmac(key).pipe(
    switchMap((cryptoKey) => sign('HMAC', cryptoKey, data)),
    map((tag) => btoa(String.fromCharCode(...new Uint8Array(tag)))),
  );
}
