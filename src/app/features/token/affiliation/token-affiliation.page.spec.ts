import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { type Observable, of } from 'rxjs';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { enterPage } from '@ui/page/page.testing';
import type { TokenObstacle } from '../affiliation-data';
import { TokenOfferService } from '../token-offer.service';
import { TokenAffiliationPage } from './token-affiliation.page';

const OFFER = '¡Afíliate gratis y empieza a realizar tus operaciones!';
const CLOSED = 'Lo sentimos, por el momento no puedes afiliarte al Token Digital';
const ELSEWHERE = 'Ya cuentas con un dispositivo afiliado al Token digital';
const SOMEBODYS = 'Este dispositivo ya se encuentra afiliado al Token digital';

const consents = { token_terms_and_conditions: true, token_auto_unassign: true };
const fromBanner = (error_token_type: TokenObstacle) => ({ banner_active: true, error_token_type });

interface Case {
  readonly who: string;
  readonly heading: string;
  /** Number of requests to the phone and the bank. */
  readonly asked: number;
  readonly obstacle?: TokenObstacle;
  readonly allowed?: boolean;
  readonly stored?: object;
}

it.each<Case>([
  { who: 'nothing in the way', heading: OFFER, asked: 1 },
  { who: 'a token elsewhere', obstacle: 'device', heading: ELSEWHERE, asked: 1 },
  { who: 'a colleague’s phone', obstacle: 'company', heading: SOMEBODYS, asked: 1 },
  { who: 'no right to a token', allowed: false, heading: CLOSED, asked: 0 },
  { who: 'a check by the banner', stored: fromBanner('company'), heading: SOMEBODYS, asked: 0 },
  { who: 'a banner and no right', stored: fromBanner('device'), allowed: false, heading: CLOSED, asked: 0 },
  { who: 'both consents given', stored: { ...fromBanner('device'), ...consents }, heading: OFFER, asked: 0 },
])(
  'shows a user with $who the right screen',
  async ({ heading, asked, obstacle = '', allowed = true, stored = {} }) => {
    const storage = new MemoryStorage();
    for (const [key, value] of Object.entries(stored)) storage.values.set(key, value);
    const findObstacle = vi.fn((): Observable<string> => of(obstacle));
    const profile = { userType: 1, allowDigitalToken: allowed };
    TestBed.configureTestingModule({
      providers: [
        provideIonicAngular(),
        { provide: StorageService, useValue: storage },
        provideStore(),
        { provide: EncryptionService, useValue: { decryptData: async () => profile } },
        { provide: TokenOfferService, useValue: { findObstacle } },
      ],
    });
    const fixture = TestBed.createComponent(TokenAffiliationPage);
    await enterPage(fixture);
    const page = fixture.nativeElement as HTMLElement;
    await vi.waitFor(() => expect(page.querySelector('h2')?.textContent).toBe(heading));
    expect(findObstacle).toHaveBeenCalledTimes(asked);
  },
);
