import type { TouchRecord } from '../stand-ins/shell-plugins.model';

/** Reports where and how fingers touch the screen: one list for each event. */
export function initializeTouch({ listener }: { readonly listener: (records: TouchRecord[]) => void }): void {
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    document.addEventListener(type, ({ changedTouches }) => listener(Array.from(changedTouches ?? [], toRecord)), {
      passive: true,
    });
  }
}

function toRecord(touch: Touch): TouchRecord {
  return {
    x: touch.screenX,
    y: touch.screenY,
    ah: 0,
    fh: 0,
    diffX: touch.pageX,
    diffY: touch.pageY,
    size: (touch.radiusX + touch.radiusY) / 2,
    pressure: touch.force,
    actionMasked: touch.identifier,
    actionIndex: 0,
  };
}
