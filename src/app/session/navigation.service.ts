import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';

/** Remembers the previous page, for pages that can be opened from several others. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly router = inject(Router);
  /** The first page may ask while it is still opening. The router then already has its address. */
  private currentUrl = this.router.lastSuccessfulNavigation()?.finalUrl?.toString() ?? '';
  private previousUrl = '';

  constructor() {
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (!(event instanceof NavigationEnd)) return;
      this.previousUrl = this.currentUrl;
      this.currentUrl = event.urlAfterRedirects;
    });
  }

  /** Empty on the first page. */
  getPreviousUrl(): string {
    return this.previousUrl;
  }
}
