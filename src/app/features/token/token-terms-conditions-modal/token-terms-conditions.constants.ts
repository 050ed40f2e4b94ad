import type { LegalTextSection } from '@features/legal/legal-text.model';
import { link, paragraphs, PHONES } from '@features/legal/legal-text.parts';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';

/** The terms of the digital token. The bank's legal department provides the final text. */
export const TOKEN_TERMS_CONDITIONS_DATA: readonly LegalTextSection[] = [
  { title: 'Términos y condiciones' },
  {
    content: paragraphs(
      'El Token Digital permite al Cliente operar en la Banca por Internet y en la App Quenora Empresas, y acredita su identidad en cada operación. Genera una clave de seis dígitos que se renueva cada 60 segundos. Las instrucciones confirmadas con esa clave se consideran dadas por el Cliente y no necesitan otra confirmación. El Banco las ejecuta en los términos en que las recibe y no responde por las consecuencias de haberlas cumplido, salvo que la ley disponga lo contrario.',
    ),
  },
  {
    content: paragraphs(
      'El correo electrónico que el Cliente registra durante la afiliación queda vinculado a la Tarjeta Vektal Empresarial (VKT) con la que ingresa a los canales digitales. El Banco puede enviar a ese correo los códigos de activación, las constancias de las operaciones y los avisos de seguridad. Para cambiarlo, el Cliente debe pedirlo a su usuario administrador o acercarse a una tienda del Banco.',
    ),
  },
  {
    content: paragraphs('Por su seguridad, el Cliente debe tener en cuenta lo siguiente:'),
    list: [
      'Toda operación que mueva dinero o cambie datos debe ser confirmada con el Token Digital.',
      'En el celular afiliado, la clave se ingresa de forma automática al confirmar la operación.',
      'El Token Digital está asociado a la tarjeta del Cliente y al celular desde el que se solicitó. Para usarlo en otro celular es necesaria una nueva afiliación, que reemplaza a la anterior.',
      'Si el Token Digital no se utiliza durante seis meses consecutivos, queda deshabilitado y el Cliente debe volver a afiliarse.',
      `Si el Cliente sospecha que otra persona conoce su contraseña, o si le roban o pierde el celular en el que tiene el Token Digital, debe llamar de inmediato a la Banca Fonvia Empresas ${PHONES} para bloquear su acceso.`,
      'El Cliente debe operar solo desde dispositivos seguros, con un sistema operativo que no haya sido alterado. El Banco no responde por las operaciones fraudulentas que terceros realicen por no haberse observado estas medidas, salvo que la ley disponga lo contrario.',
    ],
  },
  {
    content: paragraphs(
      'Todo cargo y todo abono en una cuenta está afecto al Impuesto a las Transacciones Financieras (ITF), cuya tasa es de 0.05% del importe de la operación.',
    ),
  },
  {
    content: paragraphs(
      'El Banco no es responsable de los pagos que no se realicen por defectos o errores en la información que el Cliente envía.',
    ),
  },
  {
    content: paragraphs(
      `El Cliente declara haber leído el contrato de depósitos, servicios y Tarjeta Vektal Empresarial, así como los demás documentos aplicables, que están a su disposición en ${link(COMPANY_INFO.webpage)}.`,
    ),
  },
];
