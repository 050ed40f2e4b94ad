import { DecimalPipe, registerLocaleData } from '@angular/common';
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import localeEs from '@angular/common/locales/es';
import { type ApplicationConfig, importProvidersFrom, inject, LOCALE_ID, provideAppInitializer } from '@angular/core';
import {
  provideRouter,
  RouteReuseStrategy,
  withDisabledInitialNavigation,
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
import { DeepLinksService } from '@features/deep-links/deeplinks.service';
import { HomePreloader } from '@features/main/home-preloader.service';
import { BrowserBackButtonService } from '@phone/browser-back-button.service';
import { provideIonic } from '@ui/ionic/ionic.providers';
import { appRoutes } from './app.routes';
import { DataModule } from './data.module';
import { SANDBOX_ROUTES } from './sandbox.routes';

registerLocaleData(localeEs);

export const appConfig: ApplicationConfig = {
  providers: [
    provideIonic({
      // One look on every phone, so that a screen checked on one is right on the other.
      mode: 'md',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      useSetInputAPI: true,
      // Going back by accident would leave an operation half done.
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
    provideAppInitializer(() => inject(BrowserBackButtonService).follow()),
    DecimalPipe,
    provideHttpClient(withInterceptorsFromDi()),
    // Start-up opens the first page: whatever an earlier run left on the phone is wiped before.
    provideRouter(
      [...appRoutes, ...SANDBOX_ROUTES],
      withDisabledInitialNavigation(),
      withPreloading(HomePreloader),
      // A "back" that a page refuses leaves the browser's history as it was.
      withRouterConfig({ canceledNavigationResolution: 'computed' }),
    ),
  ],
};
