import { Injectable, inject } from '@angular/core';
import { binaryTextToBytes, bytesToBinaryText } from './bytes';
import { sessionEncryptionKey } from './storage-keys.constants';
import { StorageService } from './storage.service';

/** What the key of a record's initialisation vector ends with. */
const Ivs = '_iv';
const IV_BYTES = 12;
const AES: AesKeyAlgorithm = { name: 'AES-GCM', length: 256 };
const USAGES: KeyUsage[] = ['encrypt', 'decrypt'];

/**
 * Stores sensitive records, encrypted with a key that is deleted at the end of the session. Instead of failing, writing
 * answers false and reading null. Never write the same record twice at the same time: its two entries would mix.
 */
@Injectable({ providedIn: 'root' })
export class EncryptionService {
  private readonly storage = inject(StorageService);
  private readonly encryptedDataKeysInSession = new Set<string>();

  /** Records of an earlier session can't be read any more. They stay until they are written again. */
  async startEncryptionSession(): Promise<boolean> {
    await this.deleteStoredSessionKey();
    try {
      const stored = await this.setSessionKey(await this.generateNewKey());
      this.encryptedDataKeysInSession.clear();
      return stored;
    } catch {
      return false;
    }
  }

  async endEncryptionSession(): Promise<void> {
    const dataKeys = [...this.encryptedDataKeysInSession];
    this.encryptedDataKeysInSession.clear();
    // All at once: on a slow phone, a later removal could delete the next session's key.
    await Promise.all([
      this.deleteStoredSessionKey(),
      ...dataKeys.map((dataKey) => this.removeEncryptedData(dataKey, false)),
    ]);
  }

  async encryptData(dataKey: string, plaintext: string): Promise<boolean> {
    const key = await this.getSessionKey();
    if (!key) return false;
    try {
      const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
      const data = await crypto.subtle.encrypt({ name: AES.name, iv }, key, new TextEncoder().encode(plaintext));
      this.encryptedDataKeysInSession.add(dataKey);
      const dataStored = await this.storage.set(dataKey, this.arrayBufferToBase64(data));
      const ivStored = await this.storage.set(dataKey + Ivs, this.arrayBufferToBase64(iv));
      return dataStored && ivStored;
    } catch {
      return false;
    }
  }

  async decryptData<T = unknown>(dataKey: string): Promise<T | null> {
    const key = await this.getSessionKey();
    if (!key) return null;
    const data = await this.storage.get<string>(dataKey);
    const iv = await this.storage.get<string>(dataKey + Ivs);
    if (!data || !iv) return null;
    try {
      const algorithm = { name: AES.name, iv: this.base64ToArrayBuffer(iv) };
      const plain = await crypto.subtle.decrypt(algorithm, key, this.base64ToArrayBuffer(data));
      return JSON.parse(new TextDecoder().decode(plain)) as T;
    } catch {
      return null;
    }
  }

  async removeEncryptedData(dataKey: string, removeFromTracking = true): Promise<void> {
    await Promise.all([this.storage.remove(dataKey), this.storage.remove(dataKey + Ivs)]);
    if (removeFromTracking) this.encryptedDataKeysInSession.delete(dataKey);
  }

  generateNewKey(): Promise<CryptoKey> {
    return crypto.subtle.generateKey(AES, true, USAGES);
  }

  async setSessionKey(key: CryptoKey): Promise<boolean> {
    return this.storage.set(sessionEncryptionKey, JSON.stringify(await crypto.subtle.exportKey('jwk', key)));
  }

  async getSessionKey(): Promise<CryptoKey | null> {
    const stored = await this.storage.get<string>(sessionEncryptionKey);
    if (!stored) return null;
    try {
      return await crypto.subtle.importKey('jwk', JSON.parse(stored) as JsonWebKey, AES, true, USAGES);
    } catch {
      return null;
    }
  }

  async deleteStoredSessionKey(): Promise<void> {
    await this.storage.remove(sessionEncryptionKey);
  }

  arrayBufferToBase64(bytes: ArrayBuffer | Uint8Array): string {
    return btoa(bytesToBinaryText(new Uint8Array(bytes)));
  }

  base64ToArrayBuffer(text: string): Uint8Array<ArrayBuffer> {
    return binaryTextToBytes(atob(text));
  }
}
