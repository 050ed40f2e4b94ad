/** A banner for a feature of the app. */
export interface HomeNewsBanner {
  /** Its position. */
  readonly id: number;
  readonly noveltyDto: { readonly title: string; readonly description: string; readonly image: string };
  readonly buttonDto: { readonly description: string };
}

export const LINE_TURN_BANNER: HomeNewsBanner = {
  id: 1,
  noveltyDto: {
    title: '¿Necesitas liquidez en tu negocio?',
    description: '¡Consulta si tienes disponible un giro de línea revolvente!',
    image: './assets/images/line_turn.svg',
  },
  buttonDto: { description: 'CONSULTA AQUÍ' },
};

export const TOKEN_AFFILIATION_BANNER: HomeNewsBanner = {
  id: 2,
  noveltyDto: {
    title: '¡Afíliate al Token Digital de manera rápida y fácil!',
    description: 'Usa tu clave Token para operar de forma segura.',
    image: './assets/images/afiliacion_token.svg',
  },
  buttonDto: { description: 'Afíliate aquí' },
};

export const ONBOARDING_BANNER: HomeNewsBanner = {
  id: 3,
  noveltyDto: {
    title: 'Conoce aquí el estado de tu Cuenta Merantia',
    description: 'Nos encontramos validando los poderes de tu empresa.',
    image: './assets/images/business-account.svg',
  },
  buttonDto: { description: 'Revisa tu solicitud' },
};

export const CONSULT_CREDITS_BANNER: HomeNewsBanner = {
  id: 4,
  noveltyDto: {
    title: '¡Ahora puedes ver el detalle de tus créditos!',
    description: 'Consulta al instante tu cronograma de pagos.',
    image: './assets/images/token_banner.svg',
  },
  buttonDto: { description: 'Visualízalo aquí' },
};
