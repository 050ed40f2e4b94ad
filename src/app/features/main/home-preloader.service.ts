import { Injectable } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, ReplaySubject, switchMap, take } from 'rxjs';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';

const HOME: readonly (string | undefined)[] = [mainRoutesConst.path, mainRoutesConst.home.path];

/** Fetches the home's code while the user still types, so that the tap on "Ingresar" does not wait for it. */
@Injectable({ providedIn: 'root' })
export class HomePreloader implements PreloadingStrategy {
  private readonly asked = new ReplaySubject<void>(1);

  preload({ path }: Route, load: () => Observable<unknown>): Observable<unknown> {
    return HOME.includes(path) ? this.asked.pipe(take(1), switchMap(load)) : EMPTY;
  }

  /** Call it once the sign-in page stands. */
  start(): void {
    this.asked.next();
  }
}
