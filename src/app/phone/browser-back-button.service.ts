import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { PlatformService } from './platform.service';

/** What a page itself wants has the priority 10; sheets and dialogs come before that. */
const PAGE_PRIORITY = 10;

interface BackHandler {
  readonly priority: number;
  readonly handler: () => unknown;
}

/**
 * Lets a browser's back button do what the phone's own does: close the sheet in front, and stay where the app has no
 * page to go back to. So nobody comes from a receipt to the payment again, or from the home to sign-in. The browser's
 * history still holds those pages.
 */
@Injectable({ providedIn: 'root' })
export class BrowserBackButtonService {
  private readonly router = inject(Router);
  private readonly native = inject(PlatformService).native;

  follow(): void {
    if (this.native) return;
    this.router.events.subscribe((event) => {
      if (!(event instanceof NavigationStart) || event.navigationTrigger !== 'popstate') return;
      const top = topHandler();
      if (canGoBack() && (top?.priority ?? 0) <= PAGE_PRIORITY) return;
      this.router.currentNavigation()?.abort();
      top?.handler();
    });
  }
}

/** Asks like Ionic does when a phone's button is pressed. Its own way back has the priority 0 and is left out. */
function topHandler(): BackHandler | undefined {
  const handlers: BackHandler[] = [];
  const register = (priority: number, handler: () => unknown) => handlers.push({ priority, handler });
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  return handlers.filter(({ priority }) => priority > 0).sort((a, b) => b.priority - a.priority)[0];
}

/** Ionic keeps the pages below the one that is shown. */
const canGoBack = (): boolean => document.querySelector('ion-router-outlet > .ion-page ~ .ion-page') !== null;
