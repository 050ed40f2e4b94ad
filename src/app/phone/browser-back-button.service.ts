import { PathLocationStrategy } from '@angular/common';
import { inject, Injectable, Injector } from '@angular/core';
import { Router } from '@angular/router';

/**
 * Turns the browser's back button into the phone's. The browser's history still contains pages that the app has left
 * for good, such as the form of a payment that has been sent, so the app never follows it.
 */
@Injectable()
export class BrowserBackButtonService extends PathLocationStrategy {
  private readonly injector = inject(Injector);

  /** Replaces the listener with which Angular would open the earlier page. */
  override onPopState(): void {
    addEventListener('popstate', () => this.onBack());
  }

  /** First returns to the history entry of the shown page. Then this page or an open sheet decides, as on a phone. */
  private onBack(): void {
    const shown = this.injector.get(Router).lastSuccessfulNavigation();
    const entry = this.getState() as { readonly navigationId?: number } | null;
    if (entry?.navigationId !== shown?.id) this.forward();
    else document.dispatchEvent(new Event('backbutton'));
  }
}
