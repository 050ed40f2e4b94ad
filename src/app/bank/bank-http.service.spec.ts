import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { BankHttpService } from './bank-http.service';

it.each([
  ['an empty body', null],
  ['an envelope without data', { trackingId: 'T', data: null }],
])('accepts %s as an answer only when its data is not needed', async (_what, answer) => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const bank = TestBed.inject(BankHttpService);
  const answers = [bank.send('/x', null), bank.post('/x', null), bank.get('/x')].map((request) =>
    firstValueFrom(request),
  );
  for (const request of TestBed.inject(HttpTestingController).match('/x')) request.flush(answer);
  await expect(answers[0]).resolves.toHaveProperty('data', null);
  await expect(answers[1]).rejects.toHaveProperty('name', 'HttpErrorResponse');
  await expect(answers[2]).rejects.toHaveProperty('name', 'HttpErrorResponse');
});
