/*
 * Runs each sample password through both the checklist and the form's rules, because the two can
 * differ: a password may fulfil all items and still be refused.
 */
import { FormControl } from '@angular/forms';
import { PASSWORD_PATTERN, passwordRoles, sequenceValidator } from './password.constants';

/** Numbers of the checklist's items that fail, and whether the form accepts the password. */
function judge(password: string): { unmet: number[]; accepted: boolean } {
  const unmet = passwordRoles(password).flatMap(({ validate }, at) => (validate ? [] : [at + 1]));
  // A `FormControl` validates when it is created, so `errors` can be read at once.
  const { errors } = new FormControl(password, sequenceValidator({ sequence: true }));
  return { unmet, accepted: PASSWORD_PATTERN.test(password) && !errors };
}

// `9012` fails through `012`, while `8901` contains none of the listed rows. `Clave-abc` fails
// items 4 and 5, since `sequence` also needs a digit.
it.each([
  ['Clave-951', [], true],
  ['Clave-654', [], true],
  ['Clave-111', [], true],
  ['Clave-9012', [5], false],
  ['Clave-8901', [], true],
  ['Clave-12a3', [], true],
  ['Clave-456', [5], false],
  ['Clave-abc', [4, 5], false],
  ['clave 951', [3, 6], false],
  ['Clave- 951', [], false],
  ['Clavé-951', [], false],
  ['C-1a', [1], false],
  ['Clave-951'.padEnd(26, 'x'), [1], false],
])('checks the new password %s', (password, unmet, accepted) => {
  expect(judge(password)).toEqual({ unmet, accepted });
});

it('leaves an empty password to the required rule', () => {
  expect(judge('').unmet).toEqual([1, 2, 3, 4, 5, 6]);
  expect(new FormControl('', sequenceValidator({ sequence: true })).valid).toBe(true);
});
