import type { RouteGroup } from './route-node.model';

/** Sign-in support, password recovery and the move from the business card to document login. */
export const authRoutesConst = {
  path: 'auth',
  recoverPasswordDocument: { path: 'recover-password-document', fullPath: 'auth/recover-password-document' },
  recoverPasswordEmail: { path: 'recover-password-email', fullPath: 'auth/recover-password-email' },
  recoverPasswordUpdate: { path: 'recover-password-update', fullPath: 'auth/recover-password-update' },
  recoverPasswordToken: { path: 'recover-password-token', fullPath: 'auth/recover-password-token' },
  recoverPasswordSuccess: { path: 'recover-password-success', fullPath: 'auth/recover-password-success' },
  tokenGeneration: { path: 'token-generation', fullPath: 'auth/token-generation' },
  twoFactorWelcome: { path: 'two-factor-welcome', fullPath: 'auth/two-factor-welcome' },
  twoFactorSuccess: { path: 'two-factor-success', fullPath: 'auth/two-factor-success' },
  MigrationConfirmation: { path: 'migration-confirmation', fullPath: 'auth/migration-confirmation' },
  MigrationSuccess: { path: 'migration-success', fullPath: 'auth/migration-success' },
  MigrationForm: { path: 'migration-form', fullPath: 'auth/migration-form' },
  migrationDisabled: { path: 'migration-disabled', fullPath: 'auth/migration-disabled' },
} as const satisfies RouteGroup;
