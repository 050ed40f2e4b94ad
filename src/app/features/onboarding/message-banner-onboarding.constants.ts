/** Steps of opening an account. The page puts the dates into a copy. */
export const MESSAGE_BANNER_ONBOARDING = {
  StepOne: {
    icon: 'icon_actualizadatos.svg',
    title: 'Paso 1: Solicitud de apertura',
    description: 'Solicitaste tu Cuenta Merantia, ya tienes una cuenta creada para depósitos.',
    date: 'Realizado: {dateHour}',
  },
  StepTwo: {
    icon: 'icon_seguro.svg',
    title: 'Paso 2: Validación de poderes',
    description: 'Estamos validando los poderes de los representantes legales de tu empresa.',
    date: 'Plazo de fecha: {date}',
  },
  StepTwoObs: {
    icon: 'validacion-error.svg',
    title: 'Paso 2: Validación de poderes',
    description: 'Los sentimos, no pudimos validar los poderes de tu empresa.',
    button: '¿Por qué no se validaron?',
  },
} as const;
