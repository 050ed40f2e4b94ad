import { protectUnseenPages } from './unseen-page';

const NEXT = { clientX: 200, clientY: 700 };
const ELSEWHERE = { clientX: 200, clientY: 300 };

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  document.body.replaceChildren();
});

/** The events of one tap. A screen reader's click comes without a press. */
function tap(button: Element, place: typeof NEXT, { pointerType = 'touch', detail = 1 } = {}): void {
  if (detail) button.dispatchEvent(new PointerEvent('pointerdown', { ...place, pointerType, bubbles: true }));
  button.dispatchEvent(new MouseEvent('click', { ...place, detail, bubbles: true, cancelable: true }));
}

it.each([
  { name: 'a second tap at the same place', wait: 300, place: NEXT, taken: 0 },
  { name: 'the second half of a double click', wait: 300, place: NEXT, pointerType: 'mouse', detail: 2, taken: 0 },
  { name: 'a tap after a look at the page', wait: 500, place: NEXT, taken: 1 },
  { name: 'a tap elsewhere', wait: 10, place: ELSEWHERE, taken: 1 },
  { name: 'a screen reader or a keyboard', wait: 10, place: NEXT, detail: 0, taken: 1 },
])('a new page takes $taken clicks of $name', ({ wait, place, taken, ...kind }) => {
  document.body.innerHTML = '<ion-router-outlet><div><button>Nueva transferencia</button></div></ion-router-outlet>';
  const app = document.querySelector('ion-router-outlet')!;
  protectUnseenPages(app);
  const button = document.querySelector('button')!;
  const onClick = vi.fn();

  tap(app, NEXT);
  vi.advanceTimersByTime(100);
  button.addEventListener('click', onClick);
  button.parentElement!.dispatchEvent(new CustomEvent('ionViewDidEnter'));
  vi.advanceTimersByTime(wait);
  tap(button, place, kind);
  expect(onClick).toHaveBeenCalledTimes(taken);

  // Once the page has taken a tap, the user has seen it.
  tap(button, ELSEWHERE);
  tap(button, ELSEWHERE, { pointerType: 'mouse', detail: 2 });
  expect(onClick).toHaveBeenCalledTimes(taken + 2);
});
