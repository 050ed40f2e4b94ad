/*
 * Checks the dialog that `show` builds for each type, with a fake alert service that records it.
 * The message is parsed as HTML, so the test reads the lines and links as elements.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from './alert.service';
import { SupportLinkModalService } from './support-link-modal.service';

it.each([
  ['help', '¿Necesitas ayuda?', ['Lima', 'Provincias', 'WhatsApp']],
  ['phone', 'Banca Fonvia Empresas', ['Lima', 'Provincias']],
  ['contact', '¿Necesitas ayuda?', ['Lima', 'Provincias']],
] as const)('shows a call button for each line (%s)', async (type, title, lines) => {
  // The role of the first button, which `show` has to turn into true.
  const dialogShow = vi.fn().mockResolvedValue({ role: 'primary' });
  TestBed.configureTestingModule({ providers: [{ provide: AlertService, useValue: { dialogShow } }] });
  expect(await TestBed.inject(SupportLinkModalService).show(type)).toBe(true);

  const [dialog] = dialogShow.mock.lastCall as [{ title: string; message: string }];
  expect(dialog.title).toBe(title);
  const sheet = new DOMParser().parseFromString(dialog.message, 'text/html');
  expect(Array.from(sheet.querySelectorAll('.dialog-contact > span'), (line) => line.textContent)).toEqual(lines);
  const links = Array.from(sheet.querySelectorAll('a'), (link) => link.protocol);
  // WhatsApp comes last, so a sheet of two lines expects just the two `tel:` links.
  expect(links).toEqual(['tel:', 'tel:', 'https:'].slice(0, lines.length));
});
