import { DecimalPipe, LocationStrategy, registerLocaleData } from '@angular/common';
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import localeEs from '@angular/common/locales/es';
import { type ApplicationConfig, importProvidersFrom, inject, LOCALE_ID, provideAppInitializer } from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  withDisabledInitialNavigation,
  withNavigationErrorHandler,
  withPreloading,
  withRouterConfig,
} from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { NativeHttpInterceptor } from '@bank/native-http.interceptor';
import { HomeEffects } from '@bank/store/home.effects';
import { homeReducer } from '@bank/store/home.reducer';
import { TransferEffects } from '@bank/store/transfer.effects';
import { transferReducer } from '@bank/store/transfer.reducer';
import { DeepLinksService } from '@features/deep-links/deep-link-listener.service';
import { HomePreloader } from '@features/main/home-preloader.service';
import { BrowserBackButtonService } from '@phone/browser-back-button.service';
import { provideIonic } from '@ui/ionic/ionic.providers';
import { appRoutes } from './app.routes';
import { DataModule } from './data.module';
import { SANDBOX_ROUTES } from './start-up/sandbox.routes';
import { tellUnopenedPage } from './start-up/unopened-page';

registerLocaleData(localeEs);

export const appConfig: ApplicationConfig = {
  providers: [
    provideIonic({
      // The same design on all phones, so a screen has to be checked on only one.
      mode: 'md',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      useSetInputAPI: true,
      // Otherwise a swipe could go back by accident during an operation.
      swipeBackEnabled: false,
      innerHTMLTemplatesEnabled: true,
      hardwareBackButton: true,
    }),
    importProvidersFrom(DataModule),
    provideStore({ homeReducer, transferReducer }),
    provideEffects(HomeEffects, TransferEffects),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    { provide: HTTP_INTERCEPTORS, useClass: NativeHttpInterceptor, multi: true },
    { provide: LOCALE_ID, useValue: 'es' },
    provideAppInitializer(() => inject(DeepLinksService).init()),
    { provide: LocationStrategy, useClass: BrowserBackButtonService },
    DecimalPipe,
    provideHttpClient(withInterceptorsFromDi()),
    // Start-up opens the first page, after it has deleted the data of an earlier session.
    provideRouter(
      [...appRoutes, ...SANDBOX_ROUTES],
      withDisabledInitialNavigation(),
      withPreloading(HomePreloader),
      withNavigationErrorHandler(tellUnopenedPage),
      // The code that opens a page then goes on after a failure, for example to make its button usable again.
      withRouterConfig({ resolveNavigationPromiseOnError: true }),
    ),
  ],
};
