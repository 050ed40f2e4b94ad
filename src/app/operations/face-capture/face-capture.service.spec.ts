import { TestBed } from '@angular/core/testing';
import { SelphiPluginService } from '@phone/selphi-plugin.service';
import type { FaceCaptureResult } from '@phone/stand-ins/shell-plugins.model';
import { AlertService } from '@ui/dialogs/alert.service';
import { Visit } from '@ui/page/visit';
import { FaceCaptureService } from './face-capture.service';

const PERMISSION = 'Permisos insuficientes';
const UNEXPECTED = '¡Ups? Error inesperado';
const face = { bestImage: 'image', templateRaw: 'template' };
const happened: string[] = [];

async function take(capture: () => Promise<FaceCaptureResult | undefined>, isDenied = false) {
  happened.length = 0;
  const warn = async ({ title }: { title: string }) => happened.push(title);
  const selphi = { checkPermissionDenied: async () => isDenied, launchSelphiExtraction: capture };
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertService, useValue: { warn } },
      { provide: SelphiPluginService, useValue: selphi },
    ],
  });
  const visit = new Visit();
  visit.begin();
  return TestBed.inject(FaceCaptureService).take({
    visit,
    release: () => happened.push('free'),
    cameraRefused: () => happened.push('camera refused'),
  });
}

it('gives the selfie for the bank', async () => {
  const taken = await take(async () => ({ finishStatus: 1, ...face }));
  expect([taken, happened]).toEqual([{ imageQuality: 'image', templateSelfie: 'template' }, []]);
});

it.each([
  ['there is no plugin', undefined, ['free', UNEXPECTED]],
  ['it brings no picture', { finishStatus: 1 }, ['free', UNEXPECTED]],
  ['the camera is forbidden', { finishStatus: 2, errorType: '3' }, ['camera refused', 'free', PERMISSION]],
  ['something else fails', { finishStatus: 2, errorType: '7' }, ['free', UNEXPECTED]],
  ['the user cancels', { finishStatus: 3 }, ['free']],
  ['it takes too long', { finishStatus: 4 }, ['free', 'Superaste el tiempo límite']],
  ['it ends in an unknown way', { finishStatus: 9, ...face }, ['free', UNEXPECTED]],
])('shows the reason and makes the page usable again when %s', async (_case, result, expected) => {
  expect(await take(async () => result)).toBeUndefined();
  expect(happened).toEqual(expected);
});

it('takes no selfie without permission for the camera, and shows when the capture fails', async () => {
  const capture = vi.fn().mockRejectedValue(new Error('broken'));
  await take(capture, true);
  expect([capture.mock.calls, happened]).toEqual([[], ['free', PERMISSION]]);
  TestBed.resetTestingModule();
  await take(capture);
  expect(happened).toEqual(['free', UNEXPECTED]);
});
