/** A line or chat of the bank: `value` is the link that opens it, `label` the number as shown. */
export interface CompanyContact {
  readonly title: string;
  readonly value: string;
  readonly label: string;
  readonly actionLabel: string;
}

/** A phone number that stays on one line: browsers would break it at its blanks and after its hyphen. */
const unbroken = (phone: string) => phone.replaceAll(' ', '\u00a0').replaceAll('-', '-\u2060');

/**
 * How to reach the bank. Dialogs, legal texts and help links all take it from here. The numbers and addresses are
 * examples: the bank puts in its own.
 */
export const COMPANY_CONTACT = {
  internetBanking: 'https://empresas.example.com/login',
  activateDigitalTokenUrl: 'https://www.example.com/videos/activar-token-digital',
  openNewAccountUrl: 'https://www.example.com/empresas/abrir-cuenta',
  phoneNegotiatePreferentialRate: unbroken('900 000 200'),
  webpage: { label: 'www.example.com', url: 'https://www.example.com' },
  contactForm: { label: 'https://www.example.com/contacto', url: 'https://www.example.com/contacto' },
  legalNotice: { label: 'www.example.com/avisos-legales', url: 'https://www.example.com/avisos-legales' },
  biometricDataProcessing: {
    label: 'www.example.com/datos-biometricos',
    url: 'https://www.example.com/datos-biometricos',
  },
  procedureForm: {
    label: 'www.example.com/formulario-proteccion-de-datos',
    url: 'https://www.example.com/formulario-proteccion-de-datos',
  },
  schedule: { weekday: '8:30 am – 7:00 pm', saturday: '8:30 am – 1:00 pm' },
  phoneLima: { title: 'Lima', value: 'tel:015550100', label: unbroken('(01) 555-0100'), actionLabel: 'Llamar' },
  phoneProvince: { title: 'Provincias', value: 'tel:080000100', label: unbroken('0800-00100'), actionLabel: 'Llamar' },
  support: { value: 'tel:015550101', label: unbroken('(01) 555-0101') },
  whatsApp: {
    title: 'WhatsApp',
    value: `https://chat.example.com/51900000100?text=${encodeURIComponent('Hola Velmi, te escribo desde la app Quenora Empresas.')}`,
    label: unbroken('900 000 100'),
    actionLabel: 'Ir',
  },
  address: { label: 'Edificio Quenora, Av. Ejemplo 100, San Isidro, Lima' },
  email: { label: 'empresas@example.com' },
} as const satisfies Record<string, unknown> & Record<'phoneLima' | 'phoneProvince' | 'whatsApp', CompanyContact>;
