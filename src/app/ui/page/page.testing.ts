import type { ComponentFixture } from '@angular/core/testing';

const tell = (event: string) => (fixture: ComponentFixture<unknown>) => {
  (fixture.nativeElement as HTMLElement).dispatchEvent(new CustomEvent(event));
  return fixture.whenStable();
};

/** In the app Ionic tells a page that it is shown; in a unit test nobody does. */
export const enterPage = tell('ionViewWillEnter');
export const leavePage = tell('ionViewWillLeave');
