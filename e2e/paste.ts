import type { Page } from '@playwright/test';

/** Pastes into the field that has the focus. */
export const paste = (page: Page, text: string) =>
  page.evaluate((clip) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', clip);
    document.activeElement?.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }));
  }, text);
