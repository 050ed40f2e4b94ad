import type { ComponentFixture } from '@angular/core/testing';

const tell = (event: string) => (fixture: ComponentFixture<unknown>) => {
  (fixture.nativeElement as HTMLElement).dispatchEvent(new CustomEvent(event));
  return fixture.whenStable();
};

/** In the app Ionic sends these events. Unit tests have to send them. */
export const enterPage = tell('ionViewWillEnter');
export const leavePage = tell('ionViewWillLeave');

/** Waits until the page no longer changes, for example after a tap or an answer of the bank. */
export async function settle(): Promise<void> {
  let shown = '';
  const isCalm = () => {
    const before = shown;
    shown = document.body.innerHTML;
    expect(shown).toBe(before);
  };
  await vi.waitFor(isCalm, { interval: 30 });
}
