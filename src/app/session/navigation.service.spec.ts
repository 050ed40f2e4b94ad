import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { NavigationService } from './navigation.service';

it('remembers the previous page', async () => {
  const routes = [
    { path: 'old', redirectTo: 'offer' },
    { path: 'locked', canActivate: [() => false], children: [] },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/home');
  const navigation = TestBed.inject(NavigationService);
  expect(navigation.getPreviousUrl()).toBe('');

  await router.navigateByUrl('/old?from=push');
  await router.navigateByUrl('/locked');
  expect(navigation.getPreviousUrl()).toBe('/home');

  await router.navigateByUrl('/form');
  expect(navigation.getPreviousUrl()).toBe('/offer?from=push');
});

it('knows the previous page also for the first page that asks', async () => {
  @Component({ template: '' })
  class FormPage {
    readonly navigation = inject(NavigationService);
  }
  const routes = [
    { path: 'form', component: FormPage },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const harness = await RouterTestingHarness.create('/home');
  const { navigation } = await harness.navigateByUrl('/form', FormPage);
  expect(navigation.getPreviousUrl()).toBe('/home');
});
