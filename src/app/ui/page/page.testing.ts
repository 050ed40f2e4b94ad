import type { ComponentFixture } from '@angular/core/testing';

const tell = (event: string) => (fixture: ComponentFixture<unknown>) => {
  (fixture.nativeElement as HTMLElement).dispatchEvent(new CustomEvent(event));
  return fixture.whenStable();
};

/** In the app Ionic sends these events. Unit tests have to send them. */
export const enterPage = tell('ionViewWillEnter');
export const leavePage = tell('ionViewWillLeave');
