import { Injectable } from '@angular/core';

/** An encrypted request that only the bank can read. All members are lower-case hexadecimal. */
export interface SealedRecord {
  readonly iv: string;
  readonly publicKey: string;
  readonly cipherMessage: string;
  readonly mac: string;
}

const CIPHER = 'AES-CBC';
const MAC: HmacImportParams = { name: 'HMAC', hash: 'SHA-256' };

/**
 * Encrypts a sign-in with the bank's public key: ECIES on secp256k1 with SHA-512, AES-256-CBC and HMAC-SHA256. Each
 * call makes a new key pair, so two equal sign-ins look different.
 */
@Injectable({ providedIn: 'root' })
export class EncryptService {
  /** Call it before the user taps: making the first key pair takes long on a slow phone. */
  async prepare(): Promise<void> {
    const { getPublicKey, utils } = await import('@noble/secp256k1');
    getPublicKey(utils.randomSecretKey());
  }

  /** `undefined` when there is nothing to encrypt, or when the key is invalid. */
  async encode(data: unknown, publicKey: string): Promise<SealedRecord | undefined> {
    if (!data || !publicKey) return undefined;
    try {
      return await seal(new TextEncoder().encode(JSON.stringify(data)), publicKey);
    } catch (failure) {
      console.error('Encrypt', failure);
      return undefined;
    }
  }
}

async function seal(message: Uint8Array<ArrayBuffer>, serverKey: string): Promise<SealedRecord> {
  const { etc, getPublicKey, getSharedSecret, utils } = await import('@noble/secp256k1');
  const secret = utils.randomSecretKey();
  const publicKey = getPublicKey(secret, false);
  const x = getSharedSecret(secret, etc.hexToBytes(serverKey), false).subarray(1, 33);
  // The bank leaves out leading zeros, which about one sign-in in 256 has.
  const sharedNumber = x.slice(x.findIndex((byte) => byte !== 0));
  const keys = await crypto.subtle.digest('SHA-512', sharedNumber);

  const iv = crypto.getRandomValues(new Uint8Array(16));
  const cipherKey = await crypto.subtle.importKey('raw', keys.slice(0, 32), CIPHER, false, ['encrypt']);
  const cipherMessage = new Uint8Array(await crypto.subtle.encrypt({ name: CIPHER, iv }, cipherKey, message));
  const macKey = await crypto.subtle.importKey('raw', keys.slice(32), MAC, false, ['sign']);
  const mac = await crypto.subtle.sign(MAC, macKey, etc.concatBytes(iv, publicKey, cipherMessage));

  return {
    iv: etc.bytesToHex(iv),
    publicKey: etc.bytesToHex(publicKey),
    cipherMessage: etc.bytesToHex(cipherMessage),
    mac: etc.bytesToHex(new Uint8Array(mac)),
  };
}
