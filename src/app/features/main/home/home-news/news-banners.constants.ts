import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';

/** A banner for a feature of the app. */
export interface HomeNewsBanner {
  /** Its position. */
  readonly id: number;
  readonly noveltyDto: { readonly title: string; readonly description: string; readonly image: string };
  /** `path` is the first page of the feature. */
  readonly buttonDto: { readonly description: string; readonly path: string };
}

export const LINE_TURN_BANNER: HomeNewsBanner = {
  id: 1,
  noveltyDto: {
    title: '¿Necesitas liquidez en tu negocio?',
    description: '¡Consulta si tienes disponible un giro de línea revolvente!',
    image: './assets/images/line_turn.svg',
  },
  buttonDto: { description: 'CONSULTA AQUÍ', path: lineTurnRoutesConst.lineTurnHome.fullPath },
};

export const TOKEN_AFFILIATION_BANNER: HomeNewsBanner = {
  id: 2,
  noveltyDto: {
    title: '¡Afíliate al Token Digital de manera rápida y fácil!',
    description: 'Usa tu clave Token para operar de forma segura.',
    image: './assets/images/afiliacion_token.svg',
  },
  buttonDto: { description: 'Afíliate aquí', path: tokenRoutesConst.affiliation.fullPath },
};

export const ONBOARDING_BANNER: HomeNewsBanner = {
  id: 3,
  noveltyDto: {
    title: 'Conoce aquí el estado de tu Cuenta Merantia',
    description: 'Nos encontramos validando los poderes de tu empresa.',
    image: './assets/images/business-account.svg',
  },
  buttonDto: { description: 'Revisa tu solicitud', path: onboardingRoutesConst.onboardingStatus.fullPath },
};

export const CONSULT_CREDITS_BANNER: HomeNewsBanner = {
  id: 4,
  noveltyDto: {
    title: '¡Ahora puedes ver el detalle de tus créditos!',
    description: 'Consulta al instante tu cronograma de pagos.',
    image: './assets/images/token_banner.svg',
  },
  buttonDto: { description: 'Visualízalo aquí', path: creditPaymentRoutesConst.consultCreditHome.fullPath },
};
