import { inject, Injectable } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type CanActivate,
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  Router,
} from '@angular/router';
import type { RouteData } from '@shared/routes/route-node.model';
import { DataService } from './data.service';

/** Always allows the route. It only reports the new route to the header, the tabs and the pages. */
@Injectable({ providedIn: 'root' })
export class NavegationGuard implements CanActivate {
  private readonly dataService = inject(DataService);
  private shown?: Partial<RouteData>;

  constructor() {
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationEnd) this.shown = this.dataService.navegateData;
      // After two quick taps on the tabs only the second page opens, so the title of the first one must not stay.
      else if (event instanceof NavigationCancel || event instanceof NavigationError) {
        this.dataService.navegateData = this.shown;
      }
    });
  }

  canActivate(route: ActivatedRouteSnapshot): true {
    const data = route.data as Partial<RouteData>;
    this.dataService.navegateData = data;
    if (data.ngInit) this.dataService.ngInit = data.code ?? '';
    return true;
  }
}
