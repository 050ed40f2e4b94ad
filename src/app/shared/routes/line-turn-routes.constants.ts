import type { RouteGroup } from './route-node.model';

/** Draws on the credit line. */
export const lineTurnRoutesConst = {
  path: 'line-turn',
  lineTurnHome: { path: 'home', fullPath: 'line-turn/home' },
  lineTurnConfirmation: { path: 'confirmation', fullPath: 'line-turn/confirmation' },
  lineTurnBiometrics: { path: 'biometrics', fullPath: 'line-turn/biometrics' },
} as const satisfies RouteGroup;
