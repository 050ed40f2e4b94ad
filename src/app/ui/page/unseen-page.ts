/** Less time than a user needs to see a new page and to tap on purpose. */
const SEE_MS = 400;
/** A finger that taps again hits about the same place: within the height of a button. */
const SAME_PLACE_PX = 48;

/**
 * A new page takes no tap that was meant for the page before. The second tap on "Confirmar", for example, would press
 * the receipt's button, and the receipt would be gone unread. Taps elsewhere on the page count at once, and so do the
 * clicks of keyboards and screen readers.
 */
export function protectUnseenPages(app: EventTarget): void {
  const seen = new WeakSet<EventTarget>();
  let shownAt = -Infinity;
  let press: { readonly at: number; readonly by: PointerEvent } | undefined;
  /** The last press that the app has taken. */
  let taken: typeof press;

  const listen = <Kind extends Event>(kind: string, handle: (event: Kind) => void) =>
    app.addEventListener(kind, handle as (event: Event) => void, { capture: true });

  listen('ionViewDidEnter', ({ target }) => {
    const page = target as Element;
    if (seen.has(page) || page.parentElement?.localName !== 'ion-router-outlet') return;
    seen.add(page);
    shownAt = performance.now();
  });
  listen<PointerEvent>('pointerdown', (by) => (press = { at: performance.now(), by }));
  listen<MouseEvent>('click', (click) => {
    const tap = press;
    press = undefined;
    if (!tap || click.detail === 0) return;

    // Browsers count the clicks of a mouse themselves.
    const isSecond = tap.by.pointerType === 'mouse' ? click.detail > 1 : isSamePlace(tap.by, taken?.by);
    const isRepeated = isSecond && taken !== undefined && taken.at < shownAt;
    if (tap.at >= shownAt + (isRepeated ? SEE_MS : 0)) {
      taken = tap;
      return;
    }
    click.preventDefault();
    click.stopImmediatePropagation();
  });
}

const isSamePlace = (one: PointerEvent, other = one): boolean =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) < SAME_PLACE_PX;
