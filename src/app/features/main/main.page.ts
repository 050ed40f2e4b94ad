import { Component, inject, signal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { PageFocusService } from '@ui/page/page-focus.service';
import { FooterTabComponent } from './footer-tab/footer-tab.component';
import { MainHeaderComponent } from './main-header/main-header.component';

/** The frame of the main area: header, page and tabs. */
@Component({
  selector: 'qno-business',
  imports: [FooterTabComponent, IonRouterOutlet, MainHeaderComponent],
  template: `
    <qno-main-header />
    <main>
      <ion-router-outlet
        tabs="true"
        (stackWillChange)="page.set($event.enteringView.element)"
        (stackDidChange)="pageFocus.enter($event)"
      />
    </main>
    <qno-footer-tab />
  `,
  styles: `
    main {
      position: relative;
      flex: 1;
      contain: layout size style;
    }
  `,
  host: {
    '(ionViewWillEnter)': 'tellPage($event)',
    '(ionViewDidEnter)': 'tellPage($event)',
    '(ionViewWillLeave)': 'leave($event)',
    '(ionViewDidLeave)': 'tellPage($event)',
  },
})
export class MainPage {
  protected readonly pageFocus = inject(PageFocusService);
  protected readonly page = signal<HTMLElement | undefined>(undefined);
  private left?: HTMLElement;

  protected leave(event: Event): void {
    this.left = this.page();
    this.tellPage(event);
  }

  /**
   * When a page outside this frame opens or closes, Ionic tells only the frame. This passes the event on to the page
   * within, which would otherwise show old balances. When the page within changes, its outlet tells it.
   */
  protected tellPage({ type }: Event): void {
    if (this.left === this.page()) this.left?.dispatchEvent(new CustomEvent(type));
  }
}
