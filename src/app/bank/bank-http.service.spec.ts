/*
 * Checks which answers `BankHttpService` accepts and which it turns into errors. The first two
 * tests answer the open requests by hand through Angular's testing controller. The last replaces
 * the browser's `fetch`, because it needs a real connection failure.
 */
import { provideHttpClient, withFetch } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { BankHttpService } from './bank-http.service';
import { LineTurnService } from './credit/line-turn.service';
import { ProductService } from './product/product.service';

it.each([
  ['an empty body', null],
  ['an envelope without data', { trackingId: 'T', data: null }],
])('accepts %s as an answer only when its data is not needed', async (_what, answer) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const bank = TestBed.inject(BankHttpService);
  // `firstValueFrom` subscribes at once, which sends the requests, so all three are open before
  // `match` looks for them. The outline `{}` names no lists, so `read` and `get` insist on data.
  const answers = [bank.send('/x', null), bank.read<object>('/x', null, {}), bank.get<object>('/x', {})].map(
    (request) => firstValueFrom(request),
  );
  for (const request of TestBed.inject(HttpTestingController).match('/x')) request.flush(answer);
  await expect(answers[0]).resolves.toHaveProperty('data', null);
  await expect(answers[1]).rejects.toHaveProperty('name', 'HttpErrorResponse');
  await expect(answers[2]).rejects.toHaveProperty('name', 'HttpErrorResponse');
});

it('takes an answer without its list or its number for an error', async () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const bank = TestBed.inject(BankHttpService);
  // `data: {}` isn't null, so a check for data alone would let these answers pass. They must fail
  // because the list or the number inside is missing.
  const answers = [
    bank.list('/x', null),
    TestBed.inject(ProductService).productMovements('7', {} as never),
    TestBed.inject(LineTurnService).saveLine({} as never),
  ];
  const outcomes = Promise.allSettled(answers.map((answer) => firstValueFrom<unknown>(answer)));
  // The two services use their own addresses, so this matches every open request.
  for (const request of TestBed.inject(HttpTestingController).match(() => true)) request.flush({ data: {} });
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
});

it.each(['get', 'send'] as const)('keeps the text of a lost connection from the user (%s)', async (way) => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  TestBed.configureTestingModule({ providers: [provideHttpClient(withFetch())] });
  // The `{}` is the outline for `get` but the body for `send`.
  const answer = firstValueFrom<unknown>(TestBed.inject(BankHttpService)[way]('http://localhost/x', {}));
  // `error` must be null, because otherwise it would hold the `TypeError` with its English text.
  // Status 0 is kept, so callers can still recognise a lost connection.
  await expect(answer).rejects.toMatchObject({ status: 0, error: null });
  vi.unstubAllGlobals();
});
