import { inject, Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, CanActivate } from '@angular/router';
import { DataService } from '@shared/services/data.service';
import type { RouteData } from '@shared/utils/constants/routes/route-node.model';

/** Refuses nothing: it tells the header, the tabs and the pages which route is being entered. */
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
