import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { enterPage, leavePage } from './page.testing';
import { pageVisit } from './page-visit';

const happened: string[] = [];
const answers = new Subject<string>();

@Component({ selector: 'qno-test-page', template: '' })
class TestPage {
  readonly visit = pageVisit({
    enter: () => answers.pipe(this.visit.whileShown()).subscribe((answer) => happened.push(answer)),
    leave: () => happened.push('left'),
    back: () => happened.push('back'),
  });
}

it('handles the back button and answers only while the page is shown, at each visit', async () => {
  const handlers = new Set<() => void>();
  const register = (_priority: number, handler: () => void) => {
    handlers.add(handler);
    return () => handlers.delete(handler);
  };
  TestBed.configureTestingModule({ providers: [{ provide: PhoneBackButtonService, useValue: { register } }] });
  const fixture = TestBed.createComponent(TestPage);
  const pressBack = () => handlers.forEach((handler) => handler());

  for (const visit of ['first', 'second']) {
    await enterPage(fixture);
    answers.next(visit);
    pressBack();
    await leavePage(fixture);
    answers.next('late');
    pressBack();
  }
  await enterPage(fixture);
  // A page may end its visit by itself, for example before a sign-out.
  fixture.componentInstance.visit.end();
  fixture.destroy();
  pressBack();
  expect(happened).toEqual(['first', 'back', 'left', 'second', 'back', 'left', 'left']);
});
