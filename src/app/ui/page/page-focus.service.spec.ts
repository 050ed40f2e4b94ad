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

it('moves the focus on from a page of the tabs that goes', () => {
  const tab = (name: string) => `<div class="ion-page"><h1 id="${name}">${name}</h1><button>Seguir</button></div>`;
  document.body.innerHTML = `<ion-router-outlet><main class="ion-page">
    <ion-router-outlet>${tab('Constancia')}${tab('Autorizaciones')}</ion-router-outlet></main></ion-router-outlet>`;
  const [, before, next] = document.querySelectorAll<HTMLElement>('.ion-page');
  const focus = TestBed.inject(PageFocusService);
  focus.enter({ enteringView: { element: before! } });
  before!.querySelector('button')!.focus();

  before!.classList.add('ion-page-hidden');
  focus.enter({ enteringView: { element: next! } });
  expect(document.activeElement?.id).toBe('Autorizaciones');
});
