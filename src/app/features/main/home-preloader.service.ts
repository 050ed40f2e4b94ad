import { Injectable } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { EMPTY, type Observable, ReplaySubject, switchMap, take } from 'rxjs';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';

const HOME: readonly (string | undefined)[] = [mainRoutesConst.path, mainRoutesConst.home.path];

/** Loads the home's code while the user is typing, so that "Ingresar" opens it faster. */
@Injectable({ providedIn: 'root' })
export class HomePreloader implements PreloadingStrategy {
  private readonly asked = new ReplaySubject<void>(1);

  preload({ path }: Route, load: () => Observable<unknown>): Observable<unknown> {
    return HOME.includes(path) ? this.asked.pipe(take(1), switchMap(load)) : EMPTY;
  }

  /** Call it once the sign-in page is shown. */
  start(): void {
    this.asked.next();
  }
}
