import { DOCUMENT, inject, Injectable } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { filter, takeUntil } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { SessionEndService } from '@session/session-end.service';
import type { DeliveryAnswer } from './adobe-target.service';
import { AnalyticsTagService } from './analytics-tag.service';
import { AppService } from './app.service';
import { literalCalls } from './literal-calls';
import { PAGE_FUNCTIONS } from './page-functions';

type PageFunctions = Record<string, ((...values: readonly unknown[]) => void) | undefined>;

/**
 * Loads the campaigns of the page after each navigation. Markup and style rules are shown. From scripts it takes only
 * the calls that send a page event, and never runs them.
 */
@Injectable({ providedIn: 'root' })
export class PersonalisationService {
  private readonly router = inject(Router);
  private readonly encryption = inject(EncryptionService);
  private readonly tag = inject(AnalyticsTagService);
  private readonly appService = inject(AppService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly document = inject(DOCUMENT);

  /** `show` gets the markup of each content. */
  listenToUrlChanges(show: (markup: string) => void): void {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe(({ urlAfterRedirects }) => void this.ask(urlAfterRedirects, show));
  }

  private async ask(url: string, show: (markup: string) => void): Promise<void> {
    const customer = (await this.encryption.decryptData(CUSTOMER)) as CustomerProfile | null;
    const visitor = this.tag.visitor();
    if (!visitor) return;
    this.appService
      .callAdobeTarget(url, customer?.economicGroup, customer?.subscriberCode, customer?.id, visitor)
      // Don't show one user's campaigns to the next user.
      .pipe(takeUntil(this.sessionEnd.ended$))
      .subscribe((answer) => this.apply(answer, show));
  }

  private apply(answer: DeliveryAnswer | undefined, show: (markup: string) => void): void {
    for (const { options } of answer?.execute?.mboxes ?? []) {
      const content = options?.[0]?.content;
      if (typeof content !== 'string') continue;
      show(content);
      this.addStyle(block(content, 'style'));
      for (const { name, values } of literalCalls(block(content, 'script'))) {
        if (Object.hasOwn(PAGE_FUNCTIONS, name)) (globalThis as unknown as PageFunctions)[name]?.(...values);
      }
    }
  }

  private addStyle(rules: string): void {
    if (!rules) return;
    const style = this.document.createElement('style');
    style.id = `dynamic-style-${Math.random().toString(36).slice(2, 11)}`;
    style.textContent = rules;
    this.document.head.append(style);
  }
}

/** Text of the first element with this name. */
function block(markup: string, tag: 'style' | 'script'): string {
  return new RegExp(`<${tag}[^>]*>([^]*?)</${tag}>`).exec(markup)?.[1] ?? '';
}
