import { createDecipheriv, createECDH, createHash, createHmac, timingSafeEqual } from 'node:crypto';

/** Encrypted sign-in. All members are hexadecimal. */
export interface Seal {
  readonly iv: string;
  readonly publicKey: string;
  readonly cipherMessage: string;
  readonly mac: string;
}

/** Fixed, so that an app with the stored public key can sign in after a restart. It protects only demo data. */
const key = createECDH('secp256k1');
key.setPrivateKey(createHash('sha256').update('stand-in bank').digest());

export const sealPublicKey = (): string => key.getPublicKey('hex', 'compressed');

/** Decrypts a sign-in. Fails when it was changed on the way. */
export function openSeal({ iv, publicKey, cipherMessage, mac }: Seal): unknown {
  const secret = key.computeSecret(publicKey, 'hex');
  // The secret is used without leading zero bytes. About one sign-in in 256 has some.
  const written = secret.subarray(secret.findIndex((byte) => byte !== 0));
  const keys = createHash('sha512').update(written).digest();

  const expected = createHmac('sha256', keys.subarray(32))
    .update(iv + publicKey + cipherMessage, 'hex')
    .digest();
  const given = Buffer.from(mac, 'hex');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) throw new Error('The seal is broken');

  const decipher = createDecipheriv('aes-256-cbc', keys.subarray(0, 32), Buffer.from(iv, 'hex'));
  const text = Buffer.concat([decipher.update(cipherMessage, 'hex'), decipher.final()]).toString('utf8');
  return JSON.parse(text);
}
