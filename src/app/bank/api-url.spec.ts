import { ENDPOINT_EXCHANGE_RATE } from '@bank/exchange/exchange-rate.endpoints';
import { ENDPOINT_PRODUCT } from '@bank/product/product.endpoints';
import { environment } from '@env';
import { apiUrl } from './api-url';

it('joins the base and a path', () => {
  expect(apiUrl(ENDPOINT_PRODUCT.products)).toBe(`${location.origin}/zov/product/api/product`);
});

it.each([
  ['123456', '123456'],
  ['12/34?a=b#c', '12%2F34%3Fa%3Db%23c'],
  ["it's (a) *test*!", 'it%27s%20%28a%29%20%2Atest%2A%21'],
  ['$&', '%24%26'],
  ['..', '%252E%252E'],
])('encodes the ticket %s as one part of the path', (ticket, segment) => {
  const address = new URL(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket)).href;
  expect(address).toBe(`${environment.apiParvel.uri}/user/api/exchange-rate/special/${segment}`);
});
