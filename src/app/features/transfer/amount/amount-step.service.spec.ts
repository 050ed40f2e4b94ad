/*
 * Checks the currency in which `load` leaves the form for a frequent transfer between own
 * accounts. Stubs replace the three services it reads from, so the result depends only on the two
 * accounts of each case.
 */
import { TestBed } from '@angular/core/testing';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CompanyData } from '@session/company-data';
import { TransferData } from '../transfer-data';
import { AmountStepService } from './amount-step.service';

/**
 * There is no `companyId`, and no company is selected either, so the filter by company lets these
 * accounts through.
 */
const account = (value: string, code: string) => ({ value, label: value, object: { id: value, currency: { code } } });
const ACCOUNTS = [account('soles', 'PEN'), account('dollars', 'USD'), account('more dollars', 'USD')];

it.each([
  { from: 'dollars', to: 'soles', currency: 'PEN' },
  { from: 'soles', to: 'dollars', currency: 'PEN' },
  { from: 'dollars', to: 'more dollars', currency: 'USD' },
])('a frequent transfer from $from to $to begins in $currency', async ({ from, to, currency }) => {
  const frequent = { chargeAccount: { idChargeProduct: from }, destinationAccount: { idDestinationProduct: to } };
  // Without a stored `amountForm`. With one, `load` would keep its currency and skip the rule for
  // exchanges.
  const services = [
    [TransferData, { read: async () => ({ frequent }) }],
    [CompanyData, { read: async () => ({}) }],
    [EconomicGroupService, { loadEconomicGroups: async () => [], loadAccounts: async () => ACCOUNTS }],
  ] as const;
  const providers = services.map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [AmountStepService, ...providers] });
  const step = TestBed.inject(AmountStepService);
  await step.load({ isOwn: true, followsDestiny: true });
  expect(step.currency()).toBe(currency);
});
