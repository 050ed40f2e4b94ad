import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { PlatformService } from './platform.service';

type Handler = () => unknown;

/**
 * In a browser the back button does what the phone's own does: it closes the sheet in front, and a page that makes it
 * dead keeps the user. Only a page without a wish of its own goes one page back, as the browser does it.
 */
@Injectable({ providedIn: 'root' })
export class BrowserBackButtonService {
  private readonly router = inject(Router);
  private readonly native = inject(PlatformService).native;

  follow(): void {
    if (this.native) return;
    this.router.events.subscribe((event) => {
      if (!(event instanceof NavigationStart) || event.navigationTrigger !== 'popstate') return;
      const handler = topHandler();
      if (!handler) return;
      this.router.currentNavigation()?.abort();
      handler();
    });
  }
}

/** Asks like Ionic does when a phone's button is pressed. Its own way back has the priority 0. */
function topHandler(): Handler | undefined {
  let top: { readonly priority: number; readonly handler?: Handler } = { priority: 0 };
  const register = (priority: number, handler: Handler): void => {
    if (priority > top.priority) top = { priority, handler };
  };
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  return top.handler;
}
