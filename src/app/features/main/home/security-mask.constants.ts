/** The home's button to hide balances. `active` is for while they are hidden. */
export const SECURITYMASK = {
  active: { title: 'Mostrar saldos', icon: './assets/icon/eye.svg' },
  inactive: { title: 'Ocultar saldos', icon: './assets/icon/eye-lash.svg' },
} as const;
