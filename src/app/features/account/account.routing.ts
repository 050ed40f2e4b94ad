/*
 * Maps the profile, contact and settings paths to pages that are loaded on first use. The
 * configuration route has no component of its own, so its children show in the outlet of the
 * parent.
 */
import type { Routes } from '@angular/router';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';

const { profile, contact, configuration } = accountRoutesConst;

export const accountRoutes: Routes = [
  { path: profile.path, loadComponent: () => import('./profile/profile.page').then(({ ProfilePage }) => ProfilePage) },
  { path: contact.path, loadComponent: () => import('./contact/contact.page').then(({ ContactPage }) => ContactPage) },
  {
    path: configuration.path,
    children: [
      {
        path: '',
        pathMatch: 'full',
        // `full` ties this page to the bare configuration path.
        loadComponent: () =>
          import('./configuration/configuration.page').then(({ ConfigurationPage }) => ConfigurationPage),
      },
      {
        path: configuration.alerts.path,
        loadComponent: () => import('./alerts/alerts.page').then(({ AlertsPage }) => AlertsPage),
      },
      {
        path: configuration.token.path,
        // Loads a list of routes, not a page: the paths below the token are defined there.
        loadChildren: () =>
          import('./configuration/token/token.routing').then(({ tokenSettingsRoutes }) => tokenSettingsRoutes),
      },
    ],
  },
];
