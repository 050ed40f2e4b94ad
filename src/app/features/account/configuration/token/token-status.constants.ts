/** The bank sends a blank when the user has no such token. */
export const NO_TOKEN = ' ';

/** Texts for the states of a token. The bank wants this spelling of "definitivamente". */
export const TOKEN_STATUS: Readonly<Record<string, string>> = {
  ASSIGNED: 'Asignado',
  ACTIVE: 'Activo',
  INACTIVE: 'Inactivo',
  DISABLED: 'Desactivado',
  BLOCKED_TEMPORAL: 'Bloqueado temporalmente',
  BLOCKED_DEFINITIVE: 'Bloqueado difinitivamente',
  BLOCKED_INACTIVITY: 'Bloqueado por inactividad',
};

/** In these states the user can end the digital token. In the next ones, the user can get a new one. */
export const MAY_END: readonly string[] = ['ACTIVE', 'INACTIVE'];
export const MAY_AFFILIATE: readonly string[] = [NO_TOKEN, 'ASSIGNED'];
