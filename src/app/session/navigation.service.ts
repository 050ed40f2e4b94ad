import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';

/** Remembers where the user came from, for pages that several others open. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly router = inject(Router);
  /** The first page that asks may ask while it is being opened: the router's own address is that page's already. */
  private currentUrl = this.router.lastSuccessfulNavigation()?.finalUrl?.toString() ?? '';
  private previousUrl = '';

  constructor() {
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (!(event instanceof NavigationEnd)) return;
      this.previousUrl = this.currentUrl;
      this.currentUrl = event.urlAfterRedirects;
    });
  }

  /** Empty until the user has moved on. */
  getPreviousUrl(): string {
    return this.previousUrl;
  }
}
