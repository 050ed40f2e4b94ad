import { createDecipheriv, createECDH, createHash, createHmac, timingSafeEqual } from 'node:crypto';

/** Sealed body of a sign-in; every member is hexadecimal text. */
export interface Seal {
  readonly iv: string;
  readonly publicKey: string;
  readonly cipherMessage: string;
  readonly mac: string;
}

/** Fixed, so that an app which kept the public key can still sign in after a restart. It guards demo people only. */
const key = createECDH('secp256k1');
key.setPrivateKey(createHash('sha256').update('stand-in bank').digest());

export const sealPublicKey = (): string => key.getPublicKey('hex', 'compressed');

/** Opens a sealed sign-in, or fails when anything in it was changed on the way. */
export function openSeal({ iv, publicKey, cipherMessage, mac }: Seal): unknown {
  const secret = key.computeSecret(publicKey, 'hex');
  // Senders write the secret as a number: without leading zero bytes. One sign-in in 256 has some.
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
