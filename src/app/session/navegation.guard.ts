import { inject, Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, CanActivate } from '@angular/router';
import type { RouteData } from '@shared/routes/route-node.model';
import { DataService } from './data.service';

/** Always allows the route. It only reports the new route to the header, the tabs and the pages. */
@Injectable({ providedIn: 'root' })
export class NavegationGuard implements CanActivate {
  private readonly dataService = inject(DataService);

  canActivate(route: ActivatedRouteSnapshot): true {
    const data = route.data as Partial<RouteData>;
    this.dataService.navegateData = data;
    if (data.ngInit) this.dataService.ngInit = data.code ?? '';
    return true;
  }
}
