/** How the bank says that a user has no token of a kind: a single blank. */
export const NO_TOKEN = ' ';

/** A token's state as the user reads it. The bank wants the spelling of the second block. */
export const TOKEN_STATUS: Readonly<Record<string, string>> = {
  ASSIGNED: 'Asignado',
  ACTIVE: 'Activo',
  INACTIVE: 'Inactivo',
  DISABLED: 'Desactivado',
  BLOCKED_TEMPORAL: 'Bloqueado temporalmente',
  BLOCKED_DEFINITIVE: 'Bloqueado difinitivamente',
  BLOCKED_INACTIVITY: 'Bloqueado por inactividad',
};

/** The user can end a digital token in these states, and get a new one in those. */
export const MAY_END: readonly string[] = ['ACTIVE', 'INACTIVE'];
export const MAY_AFFILIATE: readonly string[] = [NO_TOKEN, 'ASSIGNED'];
