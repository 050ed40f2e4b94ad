import { COMPANY_INFO } from '@shared/texts/company-info.constants';

const { phoneLima, phoneProvince, email } = COMPANY_INFO;

interface TokenDetailsSection {
  readonly title?: string;
  /** Simple markup. */
  readonly list?: readonly string[];
}

/** Texts about both kinds of token. */
export const TOKEN_DETAILS_DATA: readonly TokenDetailsSection[] = [
  {
    title: 'Consideraciones',
    list: [
      'La clave token es personal, por tu seguridad no la compartas con nadie.',
      'El token digital es totalmente gratuito y se puede descargar en tu celular o tablet.',
      'El token físico y digital se bloqueará si no se utiliza en seis meses consecutivos.',
      `El primer token físico por usuario es gratuito. En caso de reposición, el usuario administrador debe comunicarse al <b>${phoneLima.label}</b> (${phoneLima.title}) o al <b>${phoneProvince.label}</b> (${phoneProvince.title}) o escribir al buzón <b>${email.label.replace('@', '@<wbr>')}</b>`,
    ],
  },
];
