/** Texts of the error pages. */
export interface ErrorPageText {
  readonly icon: string;
  readonly message: string;
}

/**
 * The messages carry line breaks as markup, which the block renders through innerHTML. The
 * satisfies clause checks each entry while the literal keys stay known to the compiler.
 */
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
