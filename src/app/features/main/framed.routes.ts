import type { Route } from '@angular/router';
import { NavegationGuard } from '@session/navegation.guard';
import type { RouteNode } from '@shared/routes/route-node.model';

/** A page within the main area, with its title and tab. */
export function framed({ path, data }: RouteNode, loadComponent: Route['loadComponent']): Route {
  return { path, data: { ...data }, canActivate: [NavegationGuard], loadComponent };
}
