import { firstValueFrom } from 'rxjs';
import { generateHmac } from './crypto-native';

// Expected values: `openssl dgst -sha256 -hmac KEY -binary | base64` over the compact JSON text.
it.each([
  [
    { name: 'Peñón S.A.', amount: '10.50', rate: 10.5, token: null, missing: undefined },
    '6G/zvJ+c0nZOvB+w18mB8AFmAIqf7iGk/3YbCYw5UvM=',
  ],
  [{ amount: '10.50', name: 'Peñón S.A.', rate: 10.5, token: null }, 'f3gEDWtRFgzF0IsYnHd8Z4gZm1/08riXkrmixH2I1yU='],
])('makes the same signature of %j as the bank', async (data, signature) => {
  // The key looks like Base64, but must not be decoded.
  expect(await firstValueFrom(generateHmac('bGxhdmU=', data))).toBe(signature);
});

it('signs nothing without a key', async () => {
  await expect(firstValueFrom(generateHmac('', {}))).rejects.toThrow();
});
