import { TestBed } from '@angular/core/testing';
import { PageFocusService } from './page-focus.service';

afterEach(() => document.body.replaceChildren());

it('gives the focus back to the tapped button, also on iPhones', async () => {
  document.body.innerHTML = '<main><h1>Inicia sesión</h1><input /><button>Ingresar</button></main>';
  const [page, field, button] = ['main', 'input', 'button'].map((name) => document.querySelector<HTMLElement>(name)!);
  TestBed.inject(PageFocusService).enter({ enteringView: { element: page! } });

  field!.focus();
  // On iPhones a tap takes the focus from the field, and the button doesn't get it.
  field!.blur();
  button!.click();
  document.dispatchEvent(new Event('ionLoadingDidDismiss'));
  await vi.waitFor(() => expect(document.activeElement).toBe(button));
});
