import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import type { LegalTextSection } from './legal-text.model';
import { link, paragraphs, PHONES } from './legal-text.parts';

/** The bank's privacy policy for the app and internet banking. */
export const POLICY_PRIVACY_DATA: readonly LegalTextSection[] = [
  { title: 'Política de privacidad de los canales digitales para empresas' },
  {
    subtitle: '1. Quién es responsable de tus datos',
    content: paragraphs(
      `El banco Quenora (el <b>Banco</b>), con domicilio en ${COMPANY_INFO.address.label}, es el titular de los bancos de datos en los que se guarda tu información personal. Esta política explica qué datos tratamos cuando usas la Banca por Internet Empresas y la App Quenora Empresas, para qué los usamos y cómo puedes ejercer tus derechos, de acuerdo con la Ley N.° 29733, Ley de Protección de Datos Personales, y su reglamento.`,
      'Tratamos tu información con respeto y solo en la medida en que la necesitamos. Te recomendamos leer este documento con calma y volver a él cuando tengas una duda: está siempre disponible en la App.',
    ),
  },
  {
    subtitle: '2. A quiénes se aplica',
    content: paragraphs(
      'Se aplica a las personas naturales con negocio que son clientes del Banco y a los representantes, administradores y usuarios de las empresas clientes. También protege los datos de quienes reciben o envían dinero por nuestros canales. La información de las personas jurídicas está protegida por el secreto bancario y por la reserva que establecen sus contratos.',
      'Si visitas nuestras páginas sin identificarte, se aplica además la política de cookies que se muestra en ellas. Los productos que contrates pueden incluir cláusulas propias sobre datos personales, que complementan este documento.',
    ),
  },
  {
    subtitle: '3. Cómo obtenemos tus datos',
    content: paragraphs('Recibimos tu información de las siguientes fuentes:'),
    list: [
      'De ti, cuando te registras, actualizas tus datos, respondes un formulario o te comunicas con nosotros.',
      'De la empresa que representas, cuando te autoriza como usuario o registra tus poderes.',
      'Del uso que haces de nuestros canales y productos.',
      'De fuentes de acceso público, centrales de riesgo y entidades que validan la identidad de las personas.',
    ],
  },
  {
    subtitle: '4. Qué datos tratamos',
    content: paragraphs('Según los servicios que utilices, podemos tratar estos datos:'),
    list: [
      'Nombres, apellidos, tipo y número de documento de identidad.',
      'Fecha de nacimiento, nacionalidad y estado civil.',
      'Domicilio, teléfono y correo electrónico.',
      'Cargo, poderes y empresas a las que representas.',
      'Fotografía de tu rostro y los datos biométricos que se obtienen de ella.',
      'Claves cifradas y datos de tu token.',
      'Operaciones, saldos y movimientos.',
      'Información crediticia y patrimonial.',
      'Marca, modelo, sistema operativo e identificador de tu dispositivo.',
      'Dirección de internet, ubicación aproximada y datos de la conexión.',
      'La forma en que usas la pantalla y el teclado, sin el contenido de tus claves.',
    ],
  },
  {
    subtitle: '5. Para qué los necesitamos',
    content: paragraphs(
      'Tratamos tus datos sin pedirte un consentimiento adicional cuando son necesarios para cumplir el contrato o la ley. Estas son las finalidades principales:',
    ),
    list: [
      'Comprobar tu identidad y darte acceso a los canales digitales.',
      'Ejecutar las operaciones que ingresas o autorizas, y entregarte sus constancias.',
      'Prevenir el fraude, el lavado de activos y el financiamiento del terrorismo.',
      'Atender consultas, reclamos y pedidos de las autoridades.',
    ],
  },
  {
    subtitle: '6. Finalidades opcionales',
    content: paragraphs(
      'Solo si nos autorizas, usamos además tus datos para los siguientes fines. Puedes negarte o cambiar de opinión en cualquier momento, sin que ello afecte tus productos:',
    ),
    list: [
      'Ofrecerte productos y servicios del Banco.',
      'Enviarte promociones de nuestros aliados comerciales.',
      'Invitarte a eventos y capacitaciones para tu negocio.',
      'Elaborar perfiles para que las ofertas sean de tu interés.',
      'Realizar encuestas de satisfacción.',
      'Hacer estudios de mercado y estadísticas.',
      'Personalizar el contenido que ves en la App.',
      'Compartir tus datos con las empresas de nuestro grupo para los mismos fines.',
    ],
  },
  {
    subtitle: '7. Datos biométricos',
    content: paragraphs(
      'La imagen de tu rostro es un dato sensible. La usamos únicamente para comprobar que eres tú quien ingresa desde un dispositivo nuevo, afilia el token digital o solicita un desembolso. La comparamos con fuentes oficiales mediante proveedores especializados y la conservamos cifrada. Si prefieres no usar esta función, puedes realizar el mismo trámite en nuestras oficinas.',
      'No usamos tu rostro para identificarte en lugares públicos ni para deducir tu estado de ánimo, tu salud u otras características personales. La cámara se activa solo cuando tú inicias la captura.',
    ),
  },
  {
    subtitle: '8. Con quiénes compartimos tus datos',
    content: paragraphs(
      'No vendemos tu información. La entregamos solo a quienes la necesitan para las finalidades de esta política, bajo obligaciones de reserva y seguridad:',
    ),
    list: [
      'La empresa a la que representas.',
      'Los bancos que participan en tus transferencias.',
      'La Cámara de Compensación Electrónica.',
      'Las empresas y entidades a las que pagas.',
      'Los proveedores de tecnología y almacenamiento.',
      'Los proveedores de validación de identidad.',
      'Los proveedores de mensajería y correo electrónico.',
      'Los centros de atención telefónica.',
      'Las centrales de riesgo.',
      'Los auditores y asesores del Banco.',
      'Las autoridades que la soliciten conforme a ley.',
    ],
  },
  {
    content: paragraphs(
      'Algunos de estos proveedores guardan la información en otros países. En esos casos, exigimos que la protejan con medidas equivalentes a las que establece la ley peruana, e informamos la transferencia a la autoridad competente.',
    ),
  },
  {
    subtitle: '9. Cuánto tiempo los conservamos',
    content: paragraphs(
      'Guardamos tus datos mientras tengas relación con el Banco o representes a una empresa cliente y, después, durante los diez años que exigen las normas bancarias. Los datos que tratamos con tu autorización para fines opcionales se conservan hasta que la retires. Al terminar estos plazos, los eliminamos o los convertimos en anónimos.',
      'Si existe un reclamo, una investigación o un proceso judicial en curso, conservamos la información relacionada hasta que concluya. Durante ese tiempo, la mantenemos bloqueada y no la usamos para otros fines.',
    ),
  },
  {
    subtitle: '10. Cómo los protegemos',
    content: paragraphs(
      'Ciframos la información que viaja entre tu dispositivo y el Banco, limitamos el acceso de nuestro personal y revisamos de forma permanente la seguridad de nuestros sistemas. La App guarda en tu teléfono solo lo necesario para funcionar y lo borra cuando cierras la sesión, salvo las preferencias que tú eliges, como recordar tu documento de identidad.',
      'Ningún sistema es completamente seguro. Si ocurriera un incidente que pueda afectar tus derechos, te lo comunicaremos de inmediato, junto con las medidas que hemos tomado y las que te recomendamos. Tú también puedes ayudar: no compartas tus claves, mantén actualizado tu teléfono y desconfía de los mensajes que te piden datos con urgencia.',
    ),
  },
  {
    subtitle: '11. Tus derechos',
    content: paragraphs(
      `Puedes pedir que te informemos qué datos tuyos tenemos, que los corrijamos, actualicemos o eliminemos, o que dejemos de usarlos para determinados fines. También puedes retirar tu autorización. Presenta tu solicitud, con tu documento de identidad, en cualquiera de nuestras oficinas o en la Banca por Teléfono ${PHONES}. La atención es gratuita y responderemos dentro de los plazos de ley.`,
      `Si consideras que no hemos atendido tu pedido, puedes acudir a la Autoridad Nacional de Protección de Datos Personales mediante el formulario de procedimiento de tutela: ${link(COMPANY_INFO.procedureForm)}.`,
    ),
  },
  {
    subtitle: '12. Información de otras personas',
    content: paragraphs(
      'Si nos entregas datos de otra persona, como un beneficiario o un nuevo usuario de tu empresa, declaras que estás facultado para hacerlo y que le has informado sobre esta política. Usaremos esos datos solo para la operación o el servicio que solicitas. Nuestros canales están dirigidos a personas mayores de edad.',
      'Cuando una persona nos pida que dejemos de usar los datos que tú registraste, los retiraremos de tu lista de frecuentes. Los datos de las operaciones ya realizadas se conservan durante los plazos de ley.',
    ),
  },
  {
    subtitle: '13. Vigencia y cambios',
    list: [
      'Esta política está vigente desde su publicación y puede cambiar para adecuarse a las normas o a servicios nuevos.',
      'Te avisaremos de los cambios importantes en la App o por correo electrónico antes de que se apliquen. Si requieren tu autorización, te la pediremos.',
      `Puedes consultar la versión actual y las anteriores, así como la relación de nuestros proveedores, en ${link(COMPANY_INFO.legalNotice)}.`,
    ],
  },
];
