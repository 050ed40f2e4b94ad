import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { PlatformService } from './platform.service';

/** Priority of a page's own handler. Sheets and dialogs have a higher one. */
const PAGE_PRIORITY = 10;

interface BackHandler {
  readonly priority: number;
  readonly handler: () => unknown;
}

/**
 * Makes the browser's back button work like the phone's: it closes an open sheet, and does nothing when the app has no
 * page to go back to. Otherwise the browser's history would lead from a receipt to the payment again, or from the home
 * to sign-in.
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

/** Sends the event that Ionic sends for a phone's button. Ionic's own handler has priority 0 and is ignored. */
function topHandler(): BackHandler | undefined {
  const handlers: BackHandler[] = [];
  const register = (priority: number, handler: () => unknown) => handlers.push({ priority, handler });
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  return handlers.filter(({ priority }) => priority > 0).sort((a, b) => b.priority - a.priority)[0];
}

/** Ionic keeps the earlier pages in the document. */
const canGoBack = (): boolean => document.querySelector('ion-router-outlet > .ion-page ~ .ion-page') !== null;
