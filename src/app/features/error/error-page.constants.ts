/** What a page says that stands in for one which could not be loaded. */
export interface ErrorPageText {
  readonly icon: string;
  readonly message: string;
  /** Shown in the main frame, which has a header of its own. */
  readonly framed?: boolean;
}

export const ERROR_PAGE = {
  notNetwork: {
    icon: './assets/icon/not-connection.svg',
    message: 'No tienes conexión a internet.<br/> Intenta conectarte a otra red Wi-Fi.',
  },
  serverError: {
    icon: './assets/icon/information.svg',
    message: '¡Ups! Error del servicio.<br/> Intenta conectarte en breve.',
  },
} as const satisfies Record<string, ErrorPageText>;
