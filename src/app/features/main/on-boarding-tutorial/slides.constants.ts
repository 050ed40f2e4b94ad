/** The pages of the tutorial. A subtitle may contain simple markup. */
export const SLIDES = [
  {
    picture: 'assets/images/slide.svg',
    title: '¡Te damos la bienvenida!',
    subtitle: 'Descubre todo lo que tu <b>app Quenora Empresas</b> tiene para ti',
  },
  {
    picture: 'assets/images/onb-slide-1.svg',
    title: 'Control de tu negocio',
    subtitle: 'Revisa los movimientos y saldos de tus productos en cualquier momento.',
  },
  {
    picture: 'assets/images/onb-slide-2.svg',
    title: 'Navega más rápido',
    subtitle: 'Transfiere, paga y autoriza tus operaciones desde dónde estés.',
  },
  {
    picture: 'assets/images/onb-slide-3.svg',
    title: 'Nueva sección de ventas',
    subtitle: 'Descubre productos y beneficios exclusivos para tu empresa.',
  },
  {
    picture: 'assets/images/onb-slide-4.svg',
    title: '¡Afíliate gratis al Token!',
    subtitle: 'Confirma tus pagos y otras operaciones en tus canales digitales de forma segura.',
  },
] as const;
