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

it('holds the back button and hears answers only while the page is shown, at every visit anew', async () => {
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
  // A page that signs the user out hears no more answers at once, but is left later.
  fixture.componentInstance.visit.end();
  fixture.destroy();
  pressBack();
  expect(happened).toEqual(['first', 'back', 'left', 'second', 'back', 'left', 'left']);
});
