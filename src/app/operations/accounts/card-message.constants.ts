import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** Texts for a company that doesn't have the accounts that a feature needs. */
export const CARD_MESSAGE = {
  noHasManyOwnProducts: {
    subtitle: 'Al tener solo una cuenta con Quenora no puedes realizar transferencias entre cuentas.',
    showCardMessage: true,
    titleCardMessage: `Si deseas abrir una nueva Cuenta Merantia en soles o dólares, puedes hacerlo por este <a href="${COMPANY_INFO.openNewAccountUrl}" target="_blank">enlace</a>.`,
  },
  onlyHasOneAccountForTC: {
    subtitle: 'Al tener solo una cuenta con Quenora no puedes realizar una operación de cambio.',
  },
  onlyHasManyAccountForTC: {
    title: 'Cuentas Insuficientes',
    subtitle: 'Debes tener como mínimo una cuenta de cada moneda para poder realizar una operación de cambio.',
  },
} as const;
