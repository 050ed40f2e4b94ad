/** Space that a notice of three lines needs. */
const NOTICE_HEIGHT = 110;

/**
 * Puts notices above the buttons at the bottom of the screen, or above an open sheet. Call it whenever these change: the
 * notices of the page before would lie over them.
 */
export function placeNotices(): void {
  const line = lowestLine();
  for (const notice of document.querySelectorAll('ion-toast')) {
    // A notice stands at the bottom of its element.
    notice.style.height = line ? `${line}px` : '';
    notice.style.setProperty('--ion-safe-area-bottom', line ? '0px' : '');
  }
}

/** A sheet that closes takes no taps. It doesn't count any more. */
const OPEN_SHEET = 'ion-modal:not(.overlay-hidden, [style*="pointer-events: none"])';

function lowestLine(): number | undefined {
  const sheet = [...document.querySelectorAll(OPEN_SHEET)].at(-1);
  const sheetTop = sheet?.querySelector('.ion-page')?.getBoundingClientRect().top ?? 0;
  if (sheetTop > NOTICE_HEIGHT) return sheetTop;
  // The page's own footer comes before the tabs.
  const footers = [...(sheet ?? document).querySelectorAll<HTMLElement>('qno-footer, qno-footer-tab')];
  return footers.find(({ offsetParent }) => offsetParent)?.getBoundingClientRect().top;
}
