import { afterNextRender, Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { CollectorPluginService } from '@infra/collector/collector-plugin.service';
import { SessionTimersService } from '@shared/services/session-timers.service';
import { StartUpService } from './start-up.service';

/** Every page and every dialog stands inside it, so it feels each touch. */
@Component({
  selector: 'qno-root',
  imports: [IonApp, IonRouterOutlet],
  template: `<ion-app><ion-router-outlet /></ion-app>`,
  host: { '(pointerdown)': 'onTouchStart()' },
})
export class AppComponent {
  private readonly timers = inject(SessionTimersService);
  private readonly collector = inject(CollectorPluginService);

  constructor() {
    void inject(StartUpService).run();
    afterNextRender(() => void this.collector.initializeCollectorPlugin());
  }

  protected onTouchStart(): void {
    this.timers.onTouchStart();
  }
}
