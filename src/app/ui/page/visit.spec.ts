import { defer, of, Subject } from 'rxjs';
import { Visit } from './visit';

it('drops answers after the page was left, and takes them again at the next visit', () => {
  const visit = new Visit();
  const answers = new Subject<string>();
  const seen: string[] = [];

  visit.begin();
  answers.pipe(visit.whileShown()).subscribe((answer) => seen.push(`first ${answer}`));
  answers.next('a');
  visit.end();
  answers.next('late');
  visit.begin();
  answers.pipe(visit.whileShown()).subscribe((answer) => seen.push(`second ${answer}`));
  answers.next('b');

  expect(seen).toEqual(['first a', 'second b']);
});

it('sends no request after the page was left', async () => {
  const visit = new Visit();
  const send = vi.fn(() => of('answer'));

  visit.begin();
  expect(await visit.ask(defer(send))).toBe('answer');
  visit.end();
  expect(await visit.ask(defer(send))).toBeUndefined();

  expect(send).toHaveBeenCalledOnce();
});
