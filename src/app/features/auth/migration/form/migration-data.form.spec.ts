import type { CustomerProfile } from '@bank/customer/customer-profile';
import { MigrationDataForm } from './migration-data.form';

const PROFILE = { fullName: 'Ana Rios', phone: '987654321', email: 'ana@example.com' };
const NEW = { password: 'Clave-951', passwordConfirm: 'Clave-951' };
const FIRST = { firstInMigrationStockUser: true };
const form = (profile: object) => new MigrationDataForm({ ...PROFILE, ...profile } as CustomerProfile);

it.each<[string, object, object, boolean]>([
  ['a first change with a new password', FIRST, { newPassword: NEW }, true],
  ['two different passwords', FIRST, { newPassword: { ...NEW, passwordConfirm: 'Clave-952' } }, false],
  ['a name that the bank refuses', { ...FIRST, fullName: 'Ana Ríos' }, { newPassword: NEW }, false],
  [
    'an administrator, who can’t correct it',
    { ...FIRST, fullName: 'Ana Ríos', admin: true },
    { newPassword: NEW },
    true,
  ],
  ['a further company without a name', {}, { name: '' }, true],
  ['a further company with half a telephone', {}, { phone: '9876' }, false],
  ['a profile without a telephone', { phone: undefined }, { phone: '987654321' }, false],
])('%s', (_name, profile, typed, isComplete) => {
  const filled = form(profile);
  filled.patchValue(typed);
  expect(filled.isComplete).toBe(isComplete);
});

it('then needs the terms, and a code only from a user who types it', () => {
  for (const typesToken of [false, true]) {
    const filled = form(FIRST);
    filled.patchValue({ newPassword: NEW });
    filled.requireConsent(typesToken);
    expect(filled.isComplete).toBe(false);
    filled.patchValue({ termsAndPolicies: true });
    expect(filled.isComplete).toBe(!typesToken);
    filled.patchValue({ token: '123456' });
    expect(filled.isComplete).toBe(true);
  }
});
