import type { LegalTextSection } from '@features/legal/legal-text.model';
import { link } from '@features/legal/legal-text.parts';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** The terms of a draw on the credit line. */
export const LINE_TURN_TERMS_CONDITIONS_DATA: readonly LegalTextSection[] = [
  { title: 'Términos y condiciones de la solicitud de giro de Línea Revolvente' },
  {
    list: [
      'Esta solicitud es un giro de la Línea Revolvente que la Empresa ya contrató, y se rige por el contrato de servicios financieros que la Empresa aceptó.',
      'El Banco procesa la solicitud en un plazo máximo de <b>24 horas</b>, dentro de su horario de atención en días útiles. Puede denegar el desembolso después del análisis crediticio que realiza en cada solicitud.',
      'Cada giro recalcula el cronograma de pagos de toda la línea.',
      'El Cliente acepta la tasa de interés ofrecida y el nuevo cronograma de pagos.',
      'El horario de atención es de <b>lunes a viernes, de 8:30 a.m. a 5:00 p.m.</b> Las solicitudes que ingresen fuera de ese horario se registran el siguiente día útil.',
      'No se aceptan nuevos giros mientras la Empresa tenga cuotas vencidas de giros anteriores.',
      'El Banco envía una constancia de cada solicitud al correo electrónico registrado.',
      'El Usuario declara que es representante legal de la Empresa y que cuenta con poderes suficientes para solicitar el giro.',
      `Si el Cliente es una persona natural con negocio, puede endosar a favor del Banco un seguro de desgravamen que haya contratado por su cuenta. Los requisitos están en ${link(COMPANY_INFO.webpage)}.`,
      'El Cliente también puede elegir el seguro de desgravamen con devolución.',
    ],
  },
];
