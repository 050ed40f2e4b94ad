/** How far the bank is with checking who may sign for a new business account. */
export const ONBOARDING_CN = {
  earring: 'PENDIENTE',
  inProcess: 'EN_CURSO',
  notAplicable: 'OBSERVADO',
  refused: 'RECHAZADO',
  regularized: 'REGULARIZADO',
  confor: 'COMPLETADO',
} as const;

/** The desk of the bank that checks who may sign for the company. */
export const POWERS = 'PODERES';
