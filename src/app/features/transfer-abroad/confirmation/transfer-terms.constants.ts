import type { LegalTextSection } from '@features/legal/legal-text.model';

/** The terms of transfers abroad. */
export const TRANSFER_TERMS_CONDITIONS_DATA: readonly LegalTextSection[] = [
  {
    title: 'Términos y condiciones de las transferencias al exterior',
    content: 'Al confirmar la transferencia, el Cliente acepta las siguientes condiciones de Quenora.',
  },
  {
    list: [
      'El Cliente es responsable de la transferencia que ordena y de los datos que ingresa, y declara que los fondos tienen un origen lícito.',
      'Quenora puede ejecutar la transferencia a través de otros bancos, que elige para cada país y moneda.',
      'Los bancos elegidos por Quenora pueden recurrir a su vez a otros bancos para que el dinero llegue a la cuenta de destino.',
      'Los bancos del exterior pueden descontar comisiones y gastos del monto enviado, y convertirlo a la moneda del país de destino con el tipo de cambio que ellos fijen.',
      'Los reclamos por el tipo de cambio o las tarifas que aplique un banco del exterior se trasladan a ese banco, que los responde en un plazo máximo de 90 días calendario.',
      [
        'Ni Quenora ni los bancos que intervienen responden por los daños que resulten de:',
        '<b>a)</b> datos incompletos o equivocados que el Cliente haya ingresado;',
        '<b>b)</b> demoras o fallas de las redes de comunicación ajenas a Quenora;',
        '<b>c)</b> normas, sanciones o decisiones de una autoridad del Perú o del exterior;',
        '<b>d)</b> feriados, horarios de atención o el cierre de un banco del exterior;',
        '<b>e)</b> casos fortuitos o de fuerza mayor.',
      ].join('<br>'),
      'Si el dinero es devuelto, Quenora lo abona en la cuenta de cargo. Si tiene que convertirlo, aplica el tipo de cambio vigente el día del abono.',
      'Si la transferencia no se completa por razones ajenas a Quenora, las comisiones cobradas no se devuelven y Quenora puede cargar los gastos que le cobren los bancos del exterior por recuperar el dinero.',
      'La transferencia se rige además por los usos y reglas uniformes internacionales que siguen los bancos para este tipo de operaciones.',
      'Si una autoridad del exterior retiene, embarga o bloquea los fondos, el Cliente debe gestionar ante ella su liberación, y Quenora no está obligada a devolverlos.',
    ],
  },
];
