import { inject, Injectable, signal } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import type { RouteData } from '@shared/routes/route-node.model';
import { OverlayService } from '@ui/dialogs/overlay.service';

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
  private readonly ngInitValue = new BehaviorSubject('');
  private readonly expiredTokenValue = new BehaviorSubject<number | null | undefined>(null);
  private readonly accountExistValue = new BehaviorSubject(false);
  private readonly accountExistHomeValue = new BehaviorSubject(false);
  private readonly isAllowedScheduleValue = new BehaviorSubject(false);
  private readonly isDisabledLeftButtonValue = new BehaviorSubject(false);

  /** Header data of the current route. Templates that use it are updated. */
  get navegateData(): Partial<RouteData> | undefined {
    return this.navegate();
  }
  set navegateData(data: Partial<RouteData> | undefined) {
    this.navegate.set(data);
  }

  /** Code of the page that must reload. */
  set ngInit(code: string) {
    this.ngInitValue.next(code);
  }
  ngInitSub(): Observable<string> {
    return this.ngInitValue.asObservable();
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
    return this.accountExistValue.value;
  }
  set accountExist(exists: boolean) {
    this.accountExistValue.next(exists);
  }
  accountExistChange(): Observable<boolean> {
    return this.accountExistValue.asObservable();
  }

  set accountExistHome(refresh: boolean) {
    this.accountExistHomeValue.next(refresh);
  }
  accountExistChangeHome(): Observable<boolean> {
    return this.accountExistHomeValue.asObservable();
  }

  set isAllowedSchedule(allowed: boolean) {
    this.isAllowedScheduleValue.next(allowed);
  }
  isAllowedScheduleSub(): Observable<boolean> {
    return this.isAllowedScheduleValue.asObservable();
  }

  set isDisabledLeftButton(disabled: boolean) {
    this.isDisabledLeftButtonValue.next(disabled);
  }
  isDisabledLeftButtonSub(): Observable<boolean> {
    return this.isDisabledLeftButtonValue.asObservable();
  }

  /** Closes all open sheets, then all open dialogs. */
  async modalsDismiss(): Promise<void> {
    await this.overlays.closeSheets({ all: true });
    await this.overlays.closeDialogs({ all: true });
  }
}
