import { inject, Injectable, Injector, onIdle, runInInjectionContext } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { catchError, delay, EMPTY, type Observable, ReplaySubject, switchMap, take } from 'rxjs';
import { taskQueue } from '@shared/helpers/task-queue';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { movementRoutesConst } from '@shared/routes/movement-routes.constants';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';

type Paths = readonly (string | undefined)[];

const HOME: Paths = [mainRoutesConst.path, mainRoutesConst.home.path];

/** Pages that the user can open from the home's products, and the steps of a transfer. */
const NEXT: Paths = [
  productRoutesConst.path,
  productRoutesConst.productList.path,
  productRoutesConst.productDetail.path,
  productRoutesConst.movementList.path,
  movementRoutesConst.path,
  movementRoutesConst.sendMovement.path,
  `${transferRoutesConst.path}/:id`,
  transferRoutesConst.home.path,
  transferRoutesConst.destination.path,
  transferRoutesConst.amountTin.path,
  transferRoutesConst.sendTypeTin.path,
  transferRoutesConst.confirmationTin.path,
];

/** Pages that follow the form for a new password. */
const PASSWORD: Paths = [
  publicRoutesConst.changePasswordOtp.path,
  publicRoutesConst.changePasswordBiometrics.path,
  publicRoutesConst.changePasswordConfirm.path,
];

/** Time for the home to finish its own work. */
const HOME_WORKS_MS = 1000;

/** iPhones don't tell when they have nothing to do. Each page waits this long there, so that taps come first. */
const PAUSE_MS = 250;

/**
 * Loads the code of the home and of the next pages before the user opens them. All other pages follow one by one, each
 * when the phone has nothing else to do.
 */
@Injectable({ providedIn: 'root' })
export class HomePreloader implements PreloadingStrategy {
  private readonly injector = inject(Injector);
  private readonly asked = new ReplaySubject<void>(1);
  private readonly homeShown = new ReplaySubject<void>(1);
  private readonly passwordAsked = new ReplaySubject<void>(1);
  private readonly inTurn = taskQueue();

  preload({ path }: Route, loadPage: () => Observable<unknown>): Observable<unknown> {
    // A phone without a connection loads the page later, when the user opens it. An error would end all preloading.
    const load = () => loadPage().pipe(catchError(() => EMPTY));
    if (HOME.includes(path)) return this.asked.pipe(take(1), switchMap(load));
    if (PASSWORD.includes(path)) return this.passwordAsked.pipe(take(1), switchMap(load));
    // Help with signing in is not needed on the home.
    if (path === authRoutesConst.path) return EMPTY;
    const homeRests = this.homeShown.pipe(
      take(1),
      delay(HOME_WORKS_MS),
      switchMap(() => this.whenIdle()),
    );
    if (NEXT.includes(path)) return homeRests.pipe(switchMap(load));
    return homeRests.pipe(
      switchMap(() => this.nextTurn()),
      switchMap(load),
    );
  }

  /** Call it once the sign-in page is shown. */
  start(): void {
    this.asked.next();
  }

  /** Call it once the home shows its products. */
  startNext(): void {
    this.homeShown.next();
  }

  /** Call it once the form for a new password is shown. */
  startPassword(): void {
    this.passwordAsked.next();
  }

  private nextTurn(): Promise<void> {
    const pause = () => new Promise<void>((resolve) => setTimeout(resolve, PAUSE_MS));
    return this.inTurn(() => ('requestIdleCallback' in globalThis ? this.whenIdle() : pause()));
  }

  private whenIdle(): Promise<void> {
    return runInInjectionContext(this.injector, () => onIdle());
  }
}
