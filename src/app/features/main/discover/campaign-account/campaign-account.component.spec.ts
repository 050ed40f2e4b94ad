/*
 * Tests the account picker with two copies on one host, both starting at company C1, so a choice
 * in one can be seen not to reach the other. The service is replaced by a loader that answers from
 * a table, and a test can hold back a company's answer by putting a promise in `waits`. After a
 * company is chosen, `settle` must run before the loaded accounts are checked.
 */
import { Component } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { provideIonicAngular } from '@ionic/angular/provide';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { SelectHarness } from '@ui/select/select.harness';
import { CampaignAccountComponent } from './campaign-account.component';

const account = (identifier: string) => ({ label: identifier, value: identifier, object: { identifier } });
/**
 * C1 has two accounts, so the user has to pick one. C2 has a single account, which the picker
 * chooses by itself.
 */
const ACCOUNTS: Readonly<Record<string, object[]>> = {
  C1: [account('200-1'), account('200-2')],
  C2: [account('200-3')],
};
/** The test decides when the accounts of a company arrive. */
const waits: Record<string, Promise<void> | undefined> = {};

@Component({
  imports: [CampaignAccountComponent],
  template: `
    <qno-campaign-account [control]="charge" [companyControl]="company" [companies]="companies" />
    <qno-campaign-account [control]="other" [companyControl]="otherCompany" [companies]="companies" />
  `,
})
class TwoAccounts {
  readonly companies = ['C1', 'C2'].map((id) => ({ label: id, value: id }));
  readonly charge = new FormControl<unknown>(null);
  readonly company = new FormControl('C1', { nonNullable: true });
  readonly other = new FormControl<unknown>(null);
  readonly otherCompany = new FormControl('C1', { nonNullable: true });
}

let fixture: ComponentFixture<TwoAccounts>;
/**
 * The timer lets waiting promise callbacks run. They can change signals, so the fixture has to
 * become stable once more.
 */
const settle = async () => {
  await fixture.whenStable();
  await new Promise((resolve) => setTimeout(resolve));
  await fixture.whenStable();
};
/**
 * Both copies show the same texts. The tests rely on getting the select of the first copy, the one
 * bound to `charge`.
 */
const first = (name: string) => new SelectHarness(fixture, name);

beforeEach(async () => {
  const loadAccounts = async (company: string) => {
    await waits[company];
    return ACCOUNTS[company];
  };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular({ useSetInputAPI: true }),
      { provide: EconomicGroupService, useValue: { loadAccounts } },
    ],
  });
  fixture = TestBed.createComponent(TwoAccounts);
  await settle();
});

it('offers the accounts of its own company, not of another field', async () => {
  const { charge, other } = fixture.componentInstance;
  first('Selecciona una cuenta').choose('200-1');
  expect([charge.value, other.value]).toEqual(['200-1', null]);

  first('Selecciona una empresa').choose('C2');
  // The old account goes at once, before those of C2 arrive. Otherwise 200-1 could be sent
  // together with C2.
  expect(charge.value).toBeNull();
  await settle();
  expect(charge.value).toBe('200-3');
  expect(other.value).toBeNull();
});

it('drops the accounts of a company that is no longer chosen', async () => {
  let answer = () => {};
  waits['C2'] = new Promise((resolve) => (answer = resolve));
  first('Selecciona una empresa').choose('C2');
  first('Selecciona una empresa').choose('C1');
  // The loads of this copy have turns 1 (C1 at the start), 2 (C2) and 3 (C1 again). The answer for
  // turn 2 comes when the turn is already 3, so it is dropped.
  answer();
  await settle();
  expect(first('Selecciona una cuenta').options).toEqual(['200-1', '200-2']);
  expect(fixture.componentInstance.charge.value).toBeNull();
});
