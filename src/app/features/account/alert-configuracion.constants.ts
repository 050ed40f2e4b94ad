/** E-mail alerts that a user may switch: on every sign-in, and when too many attempts lock the user out. */
export const ALERT_CONFIGURACION = ['ALERT_SESSION', 'ALERT_ATTEMPT_LOCK'] as const;
export type AlertConfiguracion = (typeof ALERT_CONFIGURACION)[number];
