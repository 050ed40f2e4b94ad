import type { ApplicationConfig } from '@angular/core';
import { provideRouter } from '@angular/router';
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
    provideRouter([...SANDBOX_ROUTES]),
  ],
};
