import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { MainGeneralService } from '@session/main-general.service';
import { MemoryStorage } from '@session/session.testing';
import { HomeTutorialService } from '../home/home-tutorial.service';
import { FooterTabComponent } from './footer-tab.component';

const navigateByUrl = vi.fn();
const validateProducts = vi.fn();
const isOver = signal(true);
let storage: MemoryStorage;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  storage = new MemoryStorage();
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: Router, useValue: { navigateByUrl } },
      { provide: AnalitycUsecase, useValue: { validateProducts } },
      { provide: HomeTutorialService, useValue: { isOver } },
    ],
  });
});
afterEach(() => vi.useRealTimers());

function showTabs() {
  const fixture = TestBed.createComponent(FooterTabComponent);
  const bar = fixture.nativeElement as HTMLElement;
  const settle = async () => {
    await vi.advanceTimersByTimeAsync(10);
    fixture.detectChanges();
  };
  const buttons = () => [...bar.querySelectorAll<HTMLButtonElement>('nav button')];
  const campaign = (activeDiscover: boolean) => {
    document.dispatchEvent(new CustomEvent('activeDiscover', { detail: { activeDiscover } }));
    return settle();
  };
  fixture.detectChanges();
  return {
    campaign,
    settle,
    labels: () => buttons().map(({ disabled, textContent }) => (disabled ? '-' : '') + textContent.trim()),
    tap: (label: string) => {
      buttons()
        .find(({ textContent }) => textContent.trim() === label)
        ?.click();
      return settle();
    },
    spotlight: () => bar.querySelector<HTMLButtonElement>('qno-discover-spotlight button'),
  };
}

it('enables the tabs for operations only with an account, and reports that once in a session', async () => {
  const dataService = TestBed.inject(DataService);
  const tabs = showTabs();
  await tabs.campaign(true);
  expect(tabs.labels()).toEqual(['Inicio', '-Operar', '-+Negocio', 'Autorizar', 'Cuenta']);

  dataService.accountExist = true;
  dataService.accountExist = true;
  await tabs.settle();
  await tabs.campaign(false);
  expect(tabs.labels()).toEqual(['Inicio', 'Operar', 'Autorizar', 'Cuenta']);
  expect(validateProducts).toHaveBeenCalledOnce();
});

it('points to the new tab once on this phone, after the tutorial, until a tap or for eight seconds', async () => {
  isOver.set(false);
  const first = showTabs();
  await first.campaign(true);
  expect(first.spotlight()).toBeNull();
  isOver.set(true);
  await first.settle();
  expect(first.spotlight()).not.toBeNull();
  await vi.advanceTimersByTimeAsync(8000);
  await first.settle();
  expect(first.spotlight()).toBeNull();

  // The tabs are built anew after some operations. The campaign doesn't come again.
  const later = showTabs();
  await later.settle();
  expect(later.labels()).toContain('-+Negocio');
  expect(later.spotlight()).toBeNull();
});

it('drops an unfinished operation, and opens the authorizations that fit the kind of exchange', async () => {
  const mainGeneral = TestBed.inject(MainGeneralService);
  const tabs = showTabs();
  storage.values.set('payment_debtor_code', '123').set('authorizationTypeSelected', 'lock').set('products', []);
  await tabs.tap('Autorizar');
  mainGeneral.activeTransfersWithCVD = true;
  await tabs.tap('Autorizar');
  expect(navigateByUrl.mock.calls.flat()).toEqual(['main/authorization-cam', 'main/authorization']);
  expect([...storage.values.keys()]).toEqual(['products']);
});
