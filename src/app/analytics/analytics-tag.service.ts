import { DOCUMENT, Injectable, inject } from '@angular/core';
import { OpenSession } from '@bank/open-session';

/** Two ids for the personalisation service. */
export interface TagVisitor {
  readonly cloudVisitor: string;
  readonly supplemental: string;
}

/** Members of `window` that the app and the analytics tag share. */
interface TagWindow {
  /** Events in their order. The tag also reads the events from before it was loaded. */
  quenoraDataLayer?: object[];
  /** Missing until the tag has loaded. */
  quenoraVisitor?: { getVisitorId(): string; getSupplementalDataId(): string };
}

/** The bank's analytics tag: an outside script that reads the app's events from a list on the page. */
@Injectable({ providedIn: 'root' })
export class AnalyticsTagService {
  private readonly document = inject(DOCUMENT);
  private readonly session = inject(OpenSession);
  private readonly window = globalThis as TagWindow;

  /** Loads the tag. The app doesn't wait for it. */
  load(address: string): void {
    const script = this.document.createElement('script');
    script.src = address;
    script.async = true;
    this.document.head.append(script);
    this.window.quenoraDataLayer ??= [];
    this.session.ended$.subscribe(() => this.forgetEvents());
  }

  push(event: object): void {
    (this.window.quenoraDataLayer ??= []).push(event);
  }

  /** `undefined` until the tag has loaded. */
  visitor(): TagVisitor | undefined {
    const visitor = this.window.quenoraVisitor;
    return visitor && { cloudVisitor: visitor.getVisitorId(), supplemental: visitor.getSupplementalDataId() };
  }

  /** The next user's page must not contain what this one has done. The tag has read all events once it is loaded. */
  private forgetEvents(): void {
    if (this.window.quenoraVisitor) this.window.quenoraDataLayer?.splice(0);
  }
}
