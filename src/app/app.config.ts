import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { type ApplicationConfig, importProvidersFrom } from '@angular/core';
import { provideRouter } from '@angular/router';
import { DataModule } from '@data/data.module';
import { NativeHttpInterceptor } from '@infra/native-http.interceptor';
import { provideIonicAngular } from '@ionic/angular/provide';
import { SANDBOX_ROUTES } from './sandbox.routes';

export const appConfig: ApplicationConfig = {
  providers: [
    provideIonicAngular({
      // One look on every phone, so that a screen checked on one is right on the other.
      mode: 'md',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      useSetInputAPI: true,
      swipeBackEnabled: false,
      innerHTMLTemplatesEnabled: true,
      hardwareBackButton: true,
    }),
    importProvidersFrom(DataModule),
    { provide: HTTP_INTERCEPTORS, useClass: NativeHttpInterceptor, multi: true },
    provideHttpClient(withInterceptorsFromDi()),
    provideRouter([...SANDBOX_ROUTES]),
  ],
};
