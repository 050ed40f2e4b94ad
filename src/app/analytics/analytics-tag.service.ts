import { DOCUMENT, Injectable, inject } from '@angular/core';

/** The two ids that the personalisation service asks for. */
export interface TagVisitor {
  readonly cloudVisitor: string;
  readonly supplemental: string;
}

/** What the page and the analytics tag share. */
interface TagWindow {
  /** Events in order; the tag reads those that came before it, too. */
  quenoraDataLayer?: object[];
  /** Only once the tag has loaded. */
  quenoraVisitor?: { getVisitorId(): string; getSupplementalDataId(): string };
}

/** The bank's analytics tag: a script of its own that reads what users do from a list in the page. */
@Injectable({ providedIn: 'root' })
export class AnalyticsTagService {
  private readonly document = inject(DOCUMENT);
  private readonly window = globalThis as TagWindow;

  /** Loads the tag beside the app; nothing waits for it. */
  load(address: string): void {
    const script = this.document.createElement('script');
    script.src = address;
    script.async = true;
    this.document.head.append(script);
    this.window.quenoraDataLayer ??= [];
  }

  push(event: object): void {
    (this.window.quenoraDataLayer ??= []).push(event);
  }

  /** Nothing as long as the tag has not loaded. */
  visitor(): TagVisitor | undefined {
    const visitor = this.window.quenoraVisitor;
    return visitor && { cloudVisitor: visitor.getVisitorId(), supplemental: visitor.getSupplementalDataId() };
  }
}
