import { fillText } from './fill-text';

it('writes typed text into a message as it was typed', () => {
  const filled = fillText('{value} / {name} / {date}', { value: '$& <b>S.A.C.</b>', name: '{value}' });
  expect(filled).toBe('$&#38; &#60;b&#62;S.A.C.&#60;/b&#62; / {value} / {date}');
});
