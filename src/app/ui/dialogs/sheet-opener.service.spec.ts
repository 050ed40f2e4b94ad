/*
 * Checks two cases in which `open` answers `undefined` and doesn't throw: the page changes while
 * the sheet's code loads, and the code fails to load.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { AlertService } from './alert.service';
import { SheetOpenerService } from './sheet-opener.service';

@Component({ template: 'Calendario' })
class Calendar {}

it('opens no sheet over another page when the user leaves while it loads', async () => {
  TestBed.configureTestingModule({
    providers: [provideIonicAngular(), provideRouter([{ path: 'home', children: [] }])],
  });
  const leaving = TestBed.inject(Router).navigateByUrl('/home');
  // The code arrives only after the navigation, so `open` is still waiting for it when the page
  // changes.
  const code = leaving.then(() => ({ component: Calendar }));
  expect(await TestBed.inject(SheetOpenerService).open(code)).toBeUndefined();
});

it('says so when the code of a sheet does not arrive', async () => {
  const tellLostCode = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: AlertService, useValue: { tellLostCode } }] });
  // `catchError` in `open` takes this rejection, and the empty default list then leads to
  // `undefined`.
  const lost = Promise.reject(new TypeError('Failed to fetch'));
  expect(await TestBed.inject(SheetOpenerService).open(lost)).toBeUndefined();
  expect(tellLostCode).toHaveBeenCalledOnce();
});
