import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { FooterComponent } from '../footer/footer.component';
import { holdPage } from './hold-page';
import { enterPage } from './page.testing';

@Component({ selector: 'qno-test-page', imports: [FooterComponent], template: '<header></header><qno-footer />' })
class TestPage {
  readonly goForward = holdPage((answer: Subject<string>) => firstValueFrom(answer));
}

it('holds all but the header of a page, until the end or the next visit', async () => {
  const fixture = TestBed.createComponent(TestPage);
  const { goForward } = fixture.componentInstance;
  const held = () => [...fixture.nativeElement.querySelectorAll('[inert]')].map(({ localName }) => localName);
  const [slow, refused] = [new Subject<string>(), new Subject<string>()];

  const first = goForward(slow);
  expect(held()).toEqual(['qno-footer']);
  await enterPage(fixture);
  expect(held()).toEqual([]);

  const second = goForward(refused);
  slow.next('late');
  await first;
  expect(held()).toEqual(['qno-footer']);
  refused.error('refused');
  await expect(second).rejects.toBe('refused');
  expect(held()).toEqual([]);
});
