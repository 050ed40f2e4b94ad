import { afterNextRender, Component, inject, Injector, signal } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { PlatformService } from '@phone/platform.service';
import { SessionTimersService } from '@session/session-timers.service';
import { cleanHtml } from '@shared/helpers/clean-html';
import { PageFocusService } from '@ui/page/page-focus.service';
import { protectUnseenPages } from '@ui/page/unseen-page';
import { StartUpService } from './start-up/start-up.service';

/** Contains all pages and dialogs, so it gets every touch. A key may reach only the document. */
@Component({
  selector: 'qno-root',
  imports: [IonApp, IonRouterOutlet],
  template: `
    <div [innerHTML]="htmlContent()"></div>
    <ion-app><ion-router-outlet (stackDidChange)="pageFocus.enter($event)" /></ion-app>
  `,
  host: { '(pointerdown)': 'onTouchStart()', '(document:keydown)': 'onTouchStart()' },
})
export class AppComponent {
  private readonly timers = inject(SessionTimersService);
  private readonly collector = inject(CollectorPluginService);
  private readonly injector = inject(Injector);
  protected readonly pageFocus = inject(PageFocusService);

  /** Markup of the current page's campaign. It is drawn behind the app. */
  protected readonly htmlContent = signal('');

  constructor() {
    protectUnseenPages(document);
    void inject(StartUpService).run();
    if (inject(PlatformService).ios) void this.listenToUrlChanges();
    afterNextRender(() => void this.collector.initializeCollectorPlugin());
  }

  protected onTouchStart(): void {
    this.timers.onTouchStart();
  }

  /** On other platforms the analytics tag loads the campaigns itself. */
  private async listenToUrlChanges(): Promise<void> {
    const { PersonalisationService } = await import('@analytics/personalisation.service');
    this.injector.get(PersonalisationService).listenToUrlChanges((markup) => this.htmlContent.set(cleanHtml(markup)));
  }
}
