import type { MessageEntry } from '@shared/texts/alert.types';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** Why the bank did not accept a new customer's legal powers. `cod` is the bank's code for it. */
export interface OnboardingCase extends MessageEntry {
  readonly cod: string;
  readonly title: string;
  readonly message: string;
}

/** E-mail address for the documents. An example: the bank puts in its own. */
const MAILBOX = '<b class="text-primary-green-1">poderes@example.com</b>';

const because = (cod: string, message: string, more: MessageEntry = {}): OnboardingCase => ({
  cod,
  title: '¿Por qué no se validaron los poderes de mi empresa?',
  message: `<div class="text-justify">${message}</div>`,
  ...more,
});
const note = (text: string) =>
  `<div class="dialog-note"><ion-icon src="./assets/icon/information.svg"></ion-icon><span>${text}</span></div>`;

const ADVISOR = note(
  'Recuerda que puedes <b class="text-primary-green-1">contactar con un asesor</b> desde nuestro WhatsApp en el horario de Lunes a Viernes de 9 a.m. a 5 p.m. para poder ayudarte.',
);

export const ONBOARDING_MESSAGE: {
  readonly dataCases: readonly OnboardingCase[];
  readonly moreTwoAccount: MessageEntry;
} = {
  dataCases: [
    because(
      'ASSI-PARTREG',
      '<p>Por el momento, no podemos continuar con el proceso de apertura debido a que no es posible descargar el documento virtual de la partida registral indicada en tu solicitud desde la web de Registros Públicos.</p>' +
        `<p>Para poder continuar con el proceso envía al correo ${MAILBOX} el siguiente formato en PDF:</p>` +
        '<ul><li>Copia de la <b>Partida Registral completa</b> con una <b>antigüedad no mayor a 15 días</b> emitida por Registros Públicos</li></ul>',
    ),
    because(
      'ASSI-PARFACU',
      `<p>Para poder continuar con el proceso envía al correo ${MAILBOX} los siguientes formatos en PDF:</p>` +
        '<ul><li>Escritura de Constitución y Vigencia de Poder</li><li>Escritura pública</li></ul>' +
        note(
          'Recuerda que el proceso de apertura de la cuenta está sujeto a la calificación de los documentos enviados.',
        ),
    ),
    because(
      'ASSI-TITUINS',
      '<p>Por el momento, no podemos continuar con el proceso de apertura debido a que hay títulos pendientes de inscripción.</p>' +
        `<p>Para poder  continuar con el proceso envía la información actualizada y  regularizada al correo ${MAILBOX}</p>`,
    ),
    because(
      'ASSI-EMPREST',
      '<p>Por el momento, no podemos continuar con el proceso de apertura debido a que encontramos observaciones en tus poderes.</p>' +
        '<p>Para poder continuar con el proceso es necesario derivarte a un asesor desde nuestro WhatsApp para que pueda ayudarte.</p>' +
        note('Recuerda que el horario de atención de nuestros asesores es de Lunes a Viernes de 9 a.m. a 5 p.m.'),
      {
        buttonFirstLabel: 'Contactar con un asesor',
        buttonFirstIconClass: 'icon-watshapp',
        valueUrlButton: COMPANY_INFO.whatsApp.value,
      },
    ),
    because(
      'ASSI-CONSEXT',
      `<p>Por el momento no podemos continuar con el proceso de apertura, debido a que la Cuenta Merantia es sólo para empresas constituidas en Perú.</p>${ADVISOR}`,
    ),
    because(
      'ASSI-CUMPROD',
      `<p>Por el momento no podemos continuar con el proceso de apertura, debido a que tu empresa no cumple con políticas internas asociadas a las actividades económicas, estado y tipo de contribuyente requerido.</p>${ADVISOR}`,
    ),
    because(
      'ASSI-FIRCONJ',
      '<p>Por el momento no podemos continuar con el proceso de apertura, debido a que no cuentas con facultades individuales para abrir una Cuenta Merantia.</p>' +
        '<p>Debes enviar una nueva solicitud incluyendo a los demás representantes legales con quienes compartes las facultades de apertura de cuentas.</p>',
    ),
    because(
      'ASSI-SOLNTRL',
      '<p>Por el momento no podemos continuar con el proceso de apertura, debido a que aún no figuras como Representante Legal de la empresa en la  partida electrónica.</p>' +
        '<p>Recuerda que la apertura de la Cuenta Merantia sólo la puede solicitar el representante legal de la empresa.</p>',
    ),
    because(
      'ASSI-RLFACUL',
      '<p>Por el momento no podemos continuar con el proceso de apertura, debido a que actualmente, como Representante Legal, no cuentas con las facultades necesarias.</p>' +
        '<p>Debes enviar una nueva solicitud luego de ampliar tus facultades en Registros Públicos.</p>',
    ),
    because(
      'ASSI-PODVENC',
      '<p>Por el momento, no podemos continuar con el proceso de apertura debido a que tus poderes como representante legal se encuentran vencidos.</p>' +
        '<p>Debes enviar una nueva solicitud luego de renovar y/o ampliar tus facultades en Registros Públicos.</p>',
    ),
    because(
      'ASSI-NISOLRL',
      '<p>Por el momento no podemos continuar con el proceso de apertura, debido a que ninguno de los solicitantes figura como Representante Legal de la empresa.</p>' +
        '<p>Procederemos a cancelar la Cuenta Merantia y deshabilitar el acceso a la Banca Zovana Empresas.</p>',
    ),
  ],
  moreTwoAccount: {
    title: 'Tienes varias Cuentas Merantia en proceso de apertura',
    message: 'Consulta por nuestro WhatsApp de Solución Tervana, con un asesor, el estado de cada una de tus cuentas.',
    buttonFirstLabel: 'Ir a WhatsApp',
    buttonSecondShow: true,
  },
};
