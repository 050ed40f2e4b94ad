/** Ionic has only English names for the buttons of its calendar. */
const NAMES = Object.entries({
  '.calendar-month-year-toggle': 'Elegir mes y año',
  '[part~=previous-button]': 'Mes anterior',
  '[part~=next-button]': 'Mes siguiente',
  '.month-column': 'Mes',
  '.year-column': 'Año',
});

function rename(root: ShadowRoot): void {
  for (const [selector, name] of NAMES) {
    const element = root.querySelector(selector);
    if (element?.getAttribute('aria-label') !== name) element?.setAttribute('aria-label', name);
  }
  const today = root.querySelector('[aria-label^="Today"]');
  today?.setAttribute('aria-label', today.getAttribute('aria-label')?.replace('Today', 'Hoy') ?? '');
  // The days are buttons, and a button can't be "selected".
  for (const day of root.querySelectorAll('.calendar-day')) day.ariaPressed = `${day.ariaSelected === 'true'}`;
}

/** Translates the names that screen readers read, also of buttons that Ionic adds later. */
export function speakSpanish(calendar: HTMLElement): void {
  const root = calendar.shadowRoot;
  if (!root) return;
  const changes = { subtree: true, childList: true, attributeFilter: ['aria-label', 'aria-selected'] };
  new MutationObserver(() => rename(root)).observe(root, changes);
  rename(root);
}
