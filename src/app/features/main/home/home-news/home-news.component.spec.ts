import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, of, throwError } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { SessionStorageService } from '@session/session-storage.service';
import { HomeService } from '../home.service';
import { BannerActionService } from './banner-action.service';
import { HomeNewsComponent } from './home-news.component';

const LINE = 'CONSULTA AQUÍ';
const OPENING = 'Revisa tu solicitud';
const CREDITS = 'Visualízalo aquí';

function openHome(stored: Record<string, unknown>, answers: (() => ReturnType<OnboardingService['statusCN']>)[] = []) {
  const loaded = signal(true);
  const entries = new BehaviorSubject('home');
  const keep = async (values: object) => Object.assign(stored, values);
  TestBed.configureTestingModule({
    providers: [
      {
        provide: HomeService,
        useValue: { loaded, isEmpty: () => false, customer: signal({ creatorChannel: 'web-assi' } as CustomerProfile) },
      },
      { provide: DataService, useValue: { ngInitSub: () => entries } },
      { provide: StorageService, useValue: { get: async (key: string) => stored[key] } },
      { provide: SessionStorageService, useValue: { keep } },
      { provide: OnboardingService, useValue: { statusCN: () => answers.shift()?.() } },
      { provide: TelemetryProviderUsecase, useValue: { sendBizEvent: () => undefined } },
    ],
  });
  TestBed.overrideComponent(HomeNewsComponent, {
    set: { providers: [{ provide: BannerActionService, useValue: {} }] },
  });
  const fixture = TestBed.createComponent(HomeNewsComponent);
  const shown = async () => {
    await fixture.whenStable();
    const labels = (fixture.nativeElement as HTMLElement).querySelectorAll('b');
    return [...labels].map(({ textContent }) => textContent.trim());
  };
  const enter = async () => {
    loaded.set(false);
    entries.next('home');
    await fixture.whenStable();
    loaded.set(true);
  };
  return { shown, enter };
}

const offerLine = (activeLineTurn: boolean) =>
  document.dispatchEvent(new CustomEvent('activeLineTurn', { detail: { activeLineTurn } }));

it('removes a withdrawn credit offer only at the next visit, and never shows it twice', async () => {
  const { enter, shown } = openHome({ validateLineTurn: true });
  expect(await shown()).toEqual([LINE, CREDITS]);
  offerLine(false);
  expect(await shown()).toEqual([LINE, CREDITS]);
  await enter();
  expect(await shown()).toEqual([CREDITS]);
  offerLine(true);
  offerLine(true);
  expect(await shown()).toEqual([LINE, CREDITS]);
  await enter();
  expect(await shown()).toEqual([LINE, CREDITS]);
});

it('asks for the progress of the new account at each visit, until the bank has answered', async () => {
  const answer = { trackingId: '1', data: [{ trayName: 'SERVICIO', trayStatus: 'EN_CURSO', createdDate: '' }] };
  const answers = [() => throwError(() => new Error('no answer')), () => of(answer), () => of({ ...answer, data: [] })];
  const { enter, shown } = openHome({}, answers);
  expect(await shown()).toEqual([CREDITS]);
  expect(answers).toHaveLength(2);
  for (let visit = 0; visit < 2; visit++) {
    await enter();
    expect(await shown()).toEqual([OPENING, CREDITS]);
  }
  expect(answers).toHaveLength(1);
});
