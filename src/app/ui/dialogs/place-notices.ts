/** Puts notices above the buttons at the bottom of the screen. The page's own footer comes before the tabs. */
export function placeNotices(): void {
  const footers = [...document.querySelectorAll<HTMLElement>('qno-footer, qno-footer-tab')];
  const footer = footers.find(({ offsetParent }) => offsetParent);
  for (const notice of document.querySelectorAll('ion-toast')) {
    // A notice stands at the bottom of its element.
    notice.style.height = footer ? `${footer.getBoundingClientRect().top}px` : '';
    notice.style.setProperty('--ion-safe-area-bottom', footer ? '0px' : '');
  }
}
