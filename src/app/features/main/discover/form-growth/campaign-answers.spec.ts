/*
 * Tests how a campaign's form is built, checked and turned into a request. The request is compared
 * as exact text, because an object comparison would not notice a wrong order of the fields.
 */
import { answersFor, requestOf } from './campaign-answers';

const sender = { campaignCode: 'C', userType: undefined, userNumber: '1', email: 'a@b.pe', device: 'Android' };

it('sends the fields in their order, with the companies and without a missing document type', () => {
  // The second `local` adds no control, `visita` is a date and gets no company field, and the
  // fixed `ruc` does not replace the user's empty one.
  const answers = answersFor(
    [
      { key: 'local', type: 'text' },
      { key: 'visita', type: 'date' },
      { key: 'ruc', type: 'numeric' },
      { key: 'cargo', type: 'chargeAccount' },
      { key: 'local', type: 'email' },
    ],
    { ruc: '20100', formName: 'POS' },
    'C1',
  );
  answers.controls['local']?.setValue('Bodega');
  const { dataComplete, ...request } = requestOf(sender, answers);
  // `JSON.stringify` leaves out `userType` because it is undefined.
  expect(JSON.stringify(request)).toBe('{"campaignCode":"C","userNumber":"1","email":"a@b.pe","device":"Android"}');
  expect(dataComplete).toBe(
    '{"campaignCode":"C","userNumber":"1","email":"a@b.pe","device":"Android","inputList":[' +
      '{"local-G":null,"local":"Bodega","visita":null,"ruc-G":null,"ruc":null,"cargo-G":"C1","cargo":null,"formName":"POS"}]}',
  );
});

// `Validators.required` would accept false, so the switches pass this test only with
// `requiredTrue`.
it.each([
  ['text', null, 'x'],
  ['numeric', '12a', '12'],
  ['email', 'rosa@', 'rosa@empresa.pe'],
  ['check', false, true],
  ['radio', null, true],
  ['securityPolitics', false, true],
  ['chargeAccount', '', '200-1'],
])('accepts a required %s only when it is valid', (type, wrong, right) => {
  const answers = answersFor([{ key: 'a', type, required: true }], {});
  answers.controls['a']?.setValue(wrong);
  expect(answers.valid).toBe(false);
  answers.controls['a']?.setValue(right);
  expect(answers.valid).toBe(true);
});
