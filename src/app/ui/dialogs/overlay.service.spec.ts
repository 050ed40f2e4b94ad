import { TestBed } from '@angular/core/testing';
import { OverlayService } from './overlay.service';

it.each([
  [false, ['dialog', 'sheet']],
  [true, ['lock', 'dialog', 'refresh', 'sheet']],
])('keeps the dialogs that protect the session open, unless all must close (%s)', async (all, closed) => {
  document.body.innerHTML =
    '<ion-modal id="sheet"></ion-modal><ion-modal id="refresh"></ion-modal>' +
    '<ion-alert id="dialog"></ion-alert><ion-alert id="lock" class="alert alert-priority"></ion-alert>';
  const gone: string[] = [];
  for (const overlay of document.body.children) {
    Object.assign(overlay, { dismiss: () => Promise.resolve(gone.push(overlay.id)) });
  }

  const overlays = TestBed.inject(OverlayService);
  await overlays.closeDialogs({ all });
  await overlays.closeSheets({ all });

  expect(gone).toEqual(closed);
  // The tests of other files may run on this page later.
  document.body.replaceChildren();
});
