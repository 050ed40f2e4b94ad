import { inject, Injectable, signal } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import type { RouteData } from '@shared/routes/route-node.model';
import { OverlayService } from '@ui/dialogs/overlay.service';
import { SessionMemory } from './session-memory';

/** The frequent transfer to a third party that the user chose last. */
export interface PickedFrequent {
  readonly beneficiaryName?: string;
  readonly accountNumber?: string;
  /** Whether the account is at this bank. */
  readonly destination?: 'QNO' | 'OTHER';
  readonly documentNumber?: string;
  readonly documentType?: string;
  /** Only for an account at another bank. */
  readonly owner?: boolean;
  readonly idFrequent?: string;
  readonly nameFrequent?: string;
  readonly isFrequent: true;
}

/**
 * Data in memory that pages, components and services share.
 *
 * The first group are plain values. The values of the second group can be observed: a new listener gets the current
 * value and then every write, also of the same value. Pages use such a write to reload.
 */
@Injectable({ providedIn: 'root' })
export class DataService {
  private readonly overlays = inject(OverlayService);

  connected?: boolean;
  deviceId?: string | null;
  deviceHeight?: number;
  userInactive?: boolean;

  private readonly navegate = signal<Partial<RouteData> | undefined>(undefined);
  private readonly expiredTokenValue = new BehaviorSubject<number | null | undefined>(null);
  /** What depends on the signed-in user. */
  private readonly ofUser = {
    ngInit: new BehaviorSubject(''),
    accountExist: new BehaviorSubject(false),
    accountExistHome: new BehaviorSubject(false),
    autorizationExist: new BehaviorSubject(false),
    frecuentAdobe: new BehaviorSubject<PickedFrequent | null>(null),
    exchangeRateExist: new BehaviorSubject(false),
    isAllowedSchedule: new BehaviorSubject(false),
    isDisabledLeftButton: new BehaviorSubject(false),
  };

  constructor() {
    inject(SessionMemory).include(this.ofUser);
  }

  /** Header data of the current route. Templates that use it are updated. */
  get navegateData(): Partial<RouteData> | undefined {
    return this.navegate();
  }
  set navegateData(data: Partial<RouteData> | undefined) {
    this.navegate.set(data);
  }

  /** Code of the page that must reload. */
  set ngInit(code: string) {
    this.ofUser.ngInit.next(code);
  }
  ngInitSub(): Observable<string> {
    return this.ofUser.ngInit.asObservable();
  }

  /** When the session token expires, in seconds since 1970 on the steady clock. Null stops the countdown. */
  set expiredToken(expiry: number | null | undefined) {
    this.expiredTokenValue.next(expiry);
  }
  onExpiredToken(): Observable<number | null | undefined> {
    return this.expiredTokenValue.asObservable();
  }

  /** Whether the user has an account to transfer or pay from. */
  get accountExist(): boolean {
    return this.ofUser.accountExist.value;
  }
  set accountExist(exists: boolean) {
    this.ofUser.accountExist.next(exists);
  }
  accountExistChange(): Observable<boolean> {
    return this.ofUser.accountExist.asObservable();
  }

  set accountExistHome(refresh: boolean) {
    this.ofUser.accountExistHome.next(refresh);
  }
  accountExistChangeHome(): Observable<boolean> {
    return this.ofUser.accountExistHome.asObservable();
  }

  /** True when the user may have decided about requests, although the answer is unknown. */
  set autorizationExist(refresh: boolean) {
    this.ofUser.autorizationExist.next(refresh);
  }
  autorizationExistChange(): Observable<boolean> {
    return this.ofUser.autorizationExist.asObservable();
  }

  set frecuentAdobe(frequent: PickedFrequent | null) {
    this.ofUser.frecuentAdobe.next(frequent);
  }
  frecuentAdobeSub(): Observable<PickedFrequent | null> {
    return this.ofUser.frecuentAdobe.asObservable();
  }

  /** True once a link has asked for the company's exchange rate, whether or not the bank gave one. */
  set exchangeRateExist(asked: boolean) {
    this.ofUser.exchangeRateExist.next(asked);
  }
  exchangeRateChange(): Observable<boolean> {
    return this.ofUser.exchangeRateExist.asObservable();
  }

  set isAllowedSchedule(allowed: boolean) {
    this.ofUser.isAllowedSchedule.next(allowed);
  }
  isAllowedScheduleSub(): Observable<boolean> {
    return this.ofUser.isAllowedSchedule.asObservable();
  }

  set isDisabledLeftButton(disabled: boolean) {
    this.ofUser.isDisabledLeftButton.next(disabled);
  }
  isDisabledLeftButtonSub(): Observable<boolean> {
    return this.ofUser.isDisabledLeftButton.asObservable();
  }

  /** Closes all open sheets, then all open dialogs. */
  async modalsDismiss(): Promise<void> {
    await this.overlays.closeSheets({ all: true });
    await this.overlays.closeDialogs({ all: true });
  }
}
