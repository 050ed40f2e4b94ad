import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { SheetOpenerService } from './sheet-opener.service';

@Component({ template: 'Calendario' })
class Calendar {}

it('opens no sheet over another page when the user leaves while it loads', async () => {
  TestBed.configureTestingModule({
    providers: [provideIonicAngular(), provideRouter([{ path: 'home', children: [] }])],
  });
  const leaving = TestBed.inject(Router).navigateByUrl('/home');
  const code = leaving.then(() => ({ component: Calendar }));
  expect(await TestBed.inject(SheetOpenerService).open(code)).toBeUndefined();
});
