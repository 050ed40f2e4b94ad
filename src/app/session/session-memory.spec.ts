import { inject, Injectable, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { SessionMemory } from './session-memory';

@Injectable({ providedIn: 'root' })
class FlowService {
  readonly form = signal({ amount: '' });
  readonly company = new BehaviorSubject('');
  readonly sending = new Set<string>();
  isOpen = false;
  account?: string;

  constructor() {
    inject(SessionMemory).include(this);
  }
}

@Injectable({ providedIn: 'root' })
class LongFlowService extends FlowService {
  readonly bank = { name: 'injected after the base class' };
}

it('gives the next user a service as it was before the first one', () => {
  const flow = TestBed.inject(LongFlowService);
  const { form, company, bank } = flow;
  form.set({ amount: '300' });
  company.next('C1');
  flow.sending.add('credit');
  flow.isOpen = true;
  flow.account = '191';

  TestBed.inject(SessionMemory).empty();
  expect([form(), company.value, [...flow.sending], flow.isOpen, flow.account]).toEqual([
    { amount: '' },
    '',
    [],
    false,
    undefined,
  ]);
  expect(flow.bank).toBe(bank);
});
