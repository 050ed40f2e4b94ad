import type { TokenObstacle } from '../affiliation-data';

interface ObstacleScreen {
  readonly picture: string;
  readonly heading: string;
  readonly text: string;
  /** Whether the user can replace the other token. */
  readonly mayGoOn: boolean;
}

/** Texts instead of the offer, when the user can't get the token at once. */
export const TOKEN_OBSTACLES: Readonly<Record<Exclude<TokenObstacle, ''> | 'token', ObstacleScreen>> = {
  /** The user can't have a digital token now. */
  token: {
    picture: 'assets/images/token_no_afiliado.svg',
    heading: 'Lo sentimos, por el momento no puedes afiliarte al Token Digital',
    text: 'Superaste el límite de intentos de afiliación al Token. Por tu seguridad, no podrás afiliarte en máximo 24 horas.',
    mayGoOn: false,
  },
  device: {
    picture: 'assets/images/ilustraciones_88_token.svg',
    heading: 'Ya cuentas con un dispositivo afiliado al Token digital',
    text: 'Al afiliarte desde este nuevo dispositivo, reemplazarás el anterior.',
    mayGoOn: true,
  },
  company: {
    picture: 'assets/images/ilustraciones_88_token.svg',
    heading: 'Este dispositivo ya se encuentra afiliado al Token digital',
    text: 'Al afiliarte con esta nueva empresa, reemplazarás a la anterior.',
    mayGoOn: true,
  },
};
