/** The home's button for balances: `active` while they are hidden. */
export const SECURITYMASK = {
  active: { title: 'Mostrar saldos', icon: './assets/icon/eye.svg' },
  inactive: { title: 'Ocultar saldos', icon: './assets/icon/eye-lash.svg' },
} as const;
