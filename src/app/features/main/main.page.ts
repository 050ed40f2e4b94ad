import { Component, signal } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { FooterTabComponent } from './footer-tab/footer-tab.component';
import { MainHeaderComponent } from './main-header/main-header.component';

/** The frame that stays while the signed-in user changes pages: header, page, tabs. */
@Component({
  selector: 'qno-business',
  imports: [FooterTabComponent, IonRouterOutlet, MainHeaderComponent],
  template: `
    <qno-main-header />
    <main><ion-router-outlet tabs="true" (stackWillChange)="page.set($event.enteringView.element)" /></main>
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
  protected readonly page = signal<HTMLElement | undefined>(undefined);
  private left?: HTMLElement;

  protected leave(event: Event): void {
    this.left = this.page();
    this.tellPage(event);
  }

  /**
   * A page outside the frame covers or uncovers the frame alone; the page within would never hear of it and keep
   * old balances. One that the frame enters for another reason is told by its own outlet.
   */
  protected tellPage({ type }: Event): void {
    if (this.left === this.page()) this.left?.dispatchEvent(new CustomEvent(type));
  }
}
