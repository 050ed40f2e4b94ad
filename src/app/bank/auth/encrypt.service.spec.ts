/*
 * Fixes the random bytes and compares whole encrypted records with known results, which shows that
 * key derivation, padding and MAC follow the expected format. Broken server keys must give
 * `undefined` and one logged error. The last test needs real random bytes, so the spies are undone
 * after each test.
 */
import { TestBed } from '@angular/core/testing';
import { EncryptService } from './encrypt.service';

/**
 * The two coordinates of the bank's test point. `04` before both gives the full form. `03` before
 * X alone gives the short form for an odd Y, and this Y ends in c1, which is odd.
 */
const SERVER_X = '4f355bdcb7cc0af728ef3cceb9615d90684bb5b2ca5f859ab0f0b704075871aa';
const SERVER_Y = '385b6b1b8ead809ca67454d9683fcf2ba03456d6fe2c4abe2b07f0fbdbb2f1c1';
/**
 * JSON drops `absent`, and `ñ` takes two bytes in UTF-8. So the message has 35 characters but 36
 * bytes, which are padded to 48: the 96 digits of `cipherMessage`.
 */
const SIGN_IN = { principal: '40000001', absent: undefined, note: 'ñ' };

/** Makes the next call use the given key pair, and the bytes 0 to 15 as initialisation vector. */
function drawSecret(secret: number): void {
  // Works for secrets from 1 to 256, because only the last byte is set: 0x6e is written as 0x6d,
  // and the library adds 1.
  vi.spyOn(crypto, 'getRandomValues').mockImplementation((array) => {
    const bytes = array as unknown as Uint8Array;
    // The key pair is made from a 48-byte number plus 1.
    if (bytes.length === 48) bytes[47] = secret - 1;
    else bytes.forEach((_byte, index) => (bytes[index] = index));
    return array;
  });
}

describe('EncryptService', () => {
  const service = () => TestBed.inject(EncryptService);
  afterEach(() => vi.restoreAllMocks());

  // The expected values come from another library with the same keys.
  it.each([
    {
      secret: 'an ordinary shared secret',
      drawn: 0x6e,
      key: `04${SERVER_X}${SERVER_Y}`,
      publicKey:
        '043bb9aec1f1eb9ec7fa735fc4fcd0ab7c7b00f024a9728087f745ddaa42583d119ae0247b2342180c6af5b9dd4a6600d7cd14d9dd764d472621ee1baef2bb04cd',
      cipherMessage: '1cd05df1f7eaacca93f4842e983e44abd061555db35511e411e7ba8fe80ebd1c166c3cf088c962f41972e639d888559a',
      mac: 'e3c9b5a729d1cdadbca93c5b3dd9999277fc1a6f08f65dd6071f7ee468a24378',
    },
    {
      secret: 'a shared secret that begins with a zero byte',
      drawn: 0x6d,
      key: `03${SERVER_X}`,
      publicKey:
        '0432d31c222f8f6f0ef86f7c98d3a3335ead5bcd32abdd94289fe4d3091aa824bf5f3032f5892156e39ccd3d7915b9e1da2e6dac9e6f26e961118d14b8462e1661',
      cipherMessage: 'bdd49a22a7f4eede3c95d4fbcfc36e1b270b6ade3584c1a55181802c02d811bd81ed51a786252b0f3db66724986125ff',
      mac: '84948be321ef2a73baf0ec087e16333b0973948cffc0d999c73195392297c0e8',
    },
  ])(
    'encrypts a sign-in with $secret so that the bank can read it',
    async ({ drawn, key, publicKey, cipherMessage, mac }) => {
      drawSecret(drawn);
      expect(JSON.stringify(await service().encode(SIGN_IN, key))).toBe(
        JSON.stringify({ iv: '000102030405060708090a0b0c0d0e0f', publicKey, cipherMessage, mac }),
      );
    },
  );

  // The first key has 64 bytes, but a point has 33 or 65. All three are non-empty, so they get
  // past the early return in `encode` and fail inside its `try`.
  it.each([
    ['a point without its first byte', SERVER_X + SERVER_Y],
    ['a point beside the curve', `04${SERVER_X}${SERVER_X}`],
    ['no hexadecimal text', 'zz'],
  ])('encrypts nothing for %s', async (_what, key) => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
    expect(await service().encode(SIGN_IN, key)).toBeUndefined();
    expect(log).toHaveBeenCalledOnce();
  });

  it('makes a new key pair for each sign-in', async () => {
    const [first, second] = await Promise.all([1, 2].map(() => service().encode(SIGN_IN, `03${SERVER_X}`)));
    // If both calls failed, both sides would be `undefined` and the test would fail too.
    expect(first?.publicKey).not.toBe(second?.publicKey);
  });
});
