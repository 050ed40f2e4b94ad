import type { CompanyEmail } from '@bank/auth/auth.service';

const STATUS_LENGTH = 4;
export const INACTIVE_USER = 0;
export const INVALID_CONDITIONS: readonly number[] = [4, 5, 6, 7, 8, 9];
export const INVALID_RECOVERY_CODE = 9;
export const ERROR_CODE_INACTIVE_USER = 'intranet.validateuser.9017';

/** The user's id without the status at its end. */
export const plainUserId = (userId: string): string => userId.slice(0, -STATUS_LENGTH);

/** Whether the bank replaces the password of this user: the end of the id is a decimal number in Base64. */
export function recoveryStatus({ userId }: Partial<CompanyEmail>): 'usable' | 'inactive' | 'invalid' {
  const status = readStatus(userId);
  if (status === INACTIVE_USER) return 'inactive';
  return INVALID_CONDITIONS.includes(status) ? 'invalid' : 'usable';
}

function readStatus(userId = ''): number {
  if (!plainUserId(userId)) return INVALID_RECOVERY_CODE;
  try {
    const digits = atob(userId.slice(-STATUS_LENGTH));
    return /^\d+$/.test(digits) ? Number(digits) : INVALID_RECOVERY_CODE;
  } catch {
    return INVALID_RECOVERY_CODE;
  }
}
