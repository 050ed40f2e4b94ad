/** State of the check of who may sign for a new business account. */
export const ONBOARDING_CN = {
  earring: 'PENDIENTE',
  inProcess: 'EN_CURSO',
  notAplicable: 'OBSERVADO',
  refused: 'RECHAZADO',
  regularized: 'REGULARIZADO',
  confor: 'COMPLETADO',
} as const;

/** Name of the step in which the bank checks who may sign for the company. */
export const POWERS = 'PODERES';
