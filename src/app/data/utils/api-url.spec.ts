/*
 * Checks how `apiUrl` joins base and path, and that typed text cannot leave its path segment.
 */
import { environment } from '@env';
import { apiUrl } from './api-url';
import { ENDPOINT_EXCHANGE_RATE } from './consts/exchange-rate.endpoints';
import { ENDPOINT_PRODUCT } from './consts/product.endpoints';

it('joins the base and a path', () => {
  expect(apiUrl(ENDPOINT_PRODUCT.products)).toBe(`${location.origin}/zov/product/api/product`);
});

// `$&` would insert the match if it were used as a replacement string. The dots are encoded twice
// because URL parsers treat `%2E%2E` like `..` and would drop a segment.
it.each([
  ['123456', '123456'],
  ['12/34?a=b#c', '12%2F34%3Fa%3Db%23c'],
  ["it's (a) *test*!", 'it%27s%20%28a%29%20%2Atest%2A%21'],
  ['$&', '%24%26'],
  ['..', '%252E%252E'],
])('keeps the typed ticket %s inside its segment', (ticket, segment) => {
  // `new URL` resolves dot segments, so an escape from the segment would show up here.
  const address = new URL(apiUrl(ENDPOINT_EXCHANGE_RATE.rateSpecial, ticket)).href;
  expect(address).toBe(`${environment.apiParvel.uri}/user/api/exchange-rate/special/${segment}`);
});
