import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import type { LegalTextSection } from './legal-text.model';
import { link, paragraphs, PHONES } from './legal-text.parts';

/** Terms of use of the bank's internet banking and app for companies. */
export const TERMS_CONDITIONS_DATA: readonly LegalTextSection[] = [
  {
    title: 'Términos y condiciones de uso de la Banca por Internet Empresas y de la App Quenora Empresas',
    content: paragraphs(
      'Este documento regula el uso de la Banca por Internet Empresas y de la App Quenora Empresas que el banco Quenora (en adelante, el <b>Banco</b>) pone a disposición de sus clientes con negocio. Al marcar la casilla de aceptación, el Usuario declara que ha leído este documento completo, que lo ha comprendido y que está facultado para aceptarlo en nombre propio y, cuando corresponda, en representación de la Empresa.',
      'Estos términos complementan los contratos de cuentas, créditos y demás productos que la Empresa mantiene con el Banco. Si hubiera una diferencia entre este documento y el contrato de un producto, sobre el producto prevalece su contrato y sobre el uso de los Canales Digitales prevalece este documento.',
      'La aceptación de este documento no obliga a la Empresa a contratar otros productos. El Usuario que no esté de acuerdo con su contenido puede cerrar la pantalla sin aceptarlo; en ese caso, no podrá utilizar los Canales Digitales, pero la Empresa conserva todos sus productos y puede operar en las oficinas y por los demás canales del Banco.',
    ),
  },
  {
    subtitle: '1. Definiciones',
    list: [
      '<b>App:</b> la aplicación móvil Quenora Empresas, que se instala en un teléfono con sistema operativo Android o iOS desde las tiendas oficiales.',
      '<b>Autorización:</b> la conformidad que uno o más Usuarios con poderes suficientes dan a una Operación para que el Banco la ejecute.',
      '<b>Banca por Internet Empresas:</b> el sitio web transaccional del Banco para personas jurídicas y personas naturales con negocio.',
      '<b>Biometría facial:</b> el procedimiento que compara una fotografía del rostro del Usuario, tomada en el momento, con la información que consta en fuentes oficiales o en los registros del Banco, para comprobar su identidad.',
      '<b>Canales Digitales:</b> la Banca por Internet Empresas y la App, en conjunto o por separado.',
      '<b>Clave Web:</b> la contraseña secreta que el Usuario crea para ingresar a los Canales Digitales y para confirmar Operaciones.',
      '<b>Código de verificación:</b> la clave de un solo uso que el Banco envía al correo electrónico registrado del Usuario y que vence a los pocos minutos.',
      '<b>Constancia:</b> el documento electrónico que resume los datos de una Operación y su estado en el momento en que se consulta.',
      '<b>Cuenta de cargo:</b> la cuenta de la Empresa de la cual se debita el importe de una Operación, con sus comisiones e impuestos.',
      '<b>Dispositivo:</b> el teléfono, la tableta o la computadora desde donde el Usuario utiliza los Canales Digitales.',
      '<b>Empresa:</b> la persona jurídica o la persona natural con negocio que es cliente del Banco y en cuyo nombre actúan los Usuarios.',
      '<b>Grupo económico:</b> el conjunto de Empresas que han pedido al Banco ser administradas por los mismos Usuarios desde un solo acceso.',
      '<b>Operación:</b> toda transferencia, pago, cambio de moneda, desembolso, consulta, solicitud o instrucción que se ingrese por los Canales Digitales.',
      '<b>Poderes:</b> las facultades de representación que la Empresa ha otorgado y que el Banco ha revisado y registrado.',
      '<b>Tarjeta Vektal Empresarial:</b> la tarjeta que identifica a un Usuario de la Empresa y que permite su primer ingreso a los Canales Digitales.',
      '<b>Tipo de cambio:</b> el precio en soles al que el Banco compra o vende moneda extranjera en un momento determinado.',
      '<b>Token:</b> el dispositivo físico, o la función de la App llamada Token Digital, que genera claves de seis dígitos válidas por pocos segundos y de un solo uso.',
      '<b>Usuario:</b> la persona natural a quien la Empresa ha autorizado para utilizar los Canales Digitales, con los permisos que le asigne.',
      '<b>Usuario Administrador:</b> el Usuario que, además de operar, puede crear, modificar y desactivar a otros Usuarios de la Empresa y asignarles permisos y límites.',
    ],
  },
  {
    subtitle: '2. Acceso a los Canales Digitales',
    content: paragraphs(
      'Para utilizar los Canales Digitales, la Empresa debe ser cliente del Banco y haber registrado a sus Usuarios. Cada Usuario ingresa con sus propios datos: el acceso es personal y no puede compartirse, ni siquiera entre representantes de la misma Empresa. El Usuario puede identificarse de las siguientes maneras:',
    ),
    list: [
      'Con el tipo y el número de su documento de identidad y su Clave Web.',
      'Con el número de su Tarjeta Vektal Empresarial y la clave que ingresa en el teclado virtual, mientras no haya creado su acceso con documento de identidad.',
      'Con un Código de verificación enviado a su correo electrónico, cuando el Banco lo solicite de forma adicional.',
      'Con Biometría facial, cuando ingrese desde un Dispositivo nuevo o cuando el Banco necesite confirmar su identidad.',
    ],
  },
  {
    content: paragraphs(
      'El Usuario que actúa por más de una Empresa elige, al ingresar, aquella con la que desea operar. Las Operaciones que realice corresponden solo a la Empresa elegida. Para mantener el acceso activo, el Usuario se compromete a lo siguiente:',
    ),
    list: [
      'Mantener actualizados su correo electrónico, su número de teléfono y los demás datos de contacto que registró en el Banco, pues a ellos se envían códigos, constancias y avisos de seguridad.',
      'Cambiar su Clave Web cuando el Banco lo solicite, cuando haya recibido una clave temporal o cuando sospeche que otra persona pueda conocerla.',
      'Utilizar siempre la última versión disponible de la App, instalada desde una tienda oficial, en un Dispositivo cuyo sistema operativo no haya sido alterado.',
    ],
  },
  {
    content: paragraphs(
      'Por seguridad, el Banco bloquea el acceso después de varios intentos fallidos seguidos. El bloqueo puede ser temporal o requerir que el Usuario recupere su Clave Web. La sesión se cierra por sí sola después de un periodo sin actividad, cuando la App permanece en segundo plano o cuando el mismo Usuario inicia sesión en otro Dispositivo. Una Operación que no se haya confirmado antes del cierre no se envía al Banco.',
      'El Usuario que olvide su Clave Web puede recuperarla desde la pantalla de ingreso. Para ello debe identificarse y recibir en su correo electrónico registrado una clave temporal, que vence a las pocas horas y que debe reemplazar por una nueva al ingresar. Si ya no tiene acceso a ese correo, debe actualizar primero sus datos por los medios que el Banco le indique.',
      'El Usuario que todavía ingresa con su Tarjeta Vektal Empresarial puede crear su acceso con documento de identidad siguiendo los pasos que la App le muestra. Una vez creado el nuevo acceso, la tarjeta deja de servir para ingresar a los Canales Digitales, aunque se mantiene para los demás usos que le correspondan.',
    ),
  },
  {
    subtitle: '3. Servicios disponibles',
    content: paragraphs(
      'Por los Canales Digitales, la Empresa puede consultar los saldos y movimientos de sus productos; transferir dinero entre sus cuentas, a terceros en el Banco, a otros bancos del país y al exterior; comprar y vender dólares; pagar servicios, tributos y créditos; solicitar desembolsos de líneas de crédito aprobadas; autorizar, bloquear o cancelar solicitudes que ingresaron otros Usuarios; y obtener las constancias de sus Operaciones.',
      'Los servicios que ve cada Usuario dependen de sus permisos, de los Poderes registrados y de los productos de la Empresa. Algunos servicios pueden estar disponibles en uno solo de los Canales Digitales. El Banco puede incorporar servicios nuevos, que se rigen por este documento desde que la Empresa los utiliza por primera vez.',
      'La información sobre saldos y movimientos corresponde al momento de la consulta y puede no incluir Operaciones en proceso, cheques por confirmar o retenciones. Cuando el Banco no pueda mostrar un saldo, lo indicará así, sin reemplazarlo por otro importe. Los estados de cuenta oficiales son los que el Banco emite con la periodicidad acordada para cada producto.',
      'La Empresa puede guardar como frecuentes a los beneficiarios, las cuentas y los servicios que utiliza a menudo. Esta función facilita el ingreso de los datos, pero no reemplaza su revisión: el titular de una cuenta puede cambiarla o cerrarla sin que el Banco lo sepa, en especial si se trata de una cuenta en otra entidad.',
    ),
  },
  {
    subtitle: '4. Usuarios, permisos y Poderes',
    content: paragraphs(
      'La Empresa decide quiénes son sus Usuarios, qué permisos tienen y hasta qué importe pueden operar. El Usuario Administrador registra estos datos en los Canales Digitales o los solicita al Banco. La Empresa debe revisar periódicamente esta lista y desactivar de inmediato a quien haya dejado de representarla o de trabajar en ella.',
      'Cuando una Operación requiere la firma de más de una persona, el Banco la ejecuta recién cuando han dado su Autorización todos los Usuarios que los Poderes exigen. Hasta entonces, la solicitud permanece pendiente. Si vence el plazo para autorizarla, la solicitud expira y debe ingresarse nuevamente.',
      'La Empresa debe comunicar por escrito toda modificación o revocación de Poderes. El cambio produce efectos frente al Banco desde el día hábil siguiente a aquel en que recibe los documentos completos y conformes. Las Operaciones autorizadas antes de ese momento son válidas y obligan a la Empresa.',
      'El Usuario Administrador actúa bajo responsabilidad de la Empresa. El Banco no está obligado a comprobar si los permisos que asigna dentro de los Canales Digitales coinciden con las decisiones internas de la Empresa, siempre que se encuentren dentro de los Poderes registrados. Se recomienda que quien ingresa una Operación no sea la única persona que la autoriza.',
      'Las Empresas de un Grupo económico aceptan que sus Usuarios vean, desde un mismo acceso, los productos de todas las Empresas para las que tengan permisos. Cada Empresa sigue siendo titular única de sus productos y responde solo por sus propias obligaciones. Cualquiera de ellas puede solicitar su retiro del Grupo económico; el retiro se hace efectivo cuando el Banco confirma el cambio.',
    ),
  },
  {
    subtitle: '5. Validez de las Operaciones',
    content: paragraphs(
      'Las partes acuerdan que la Clave Web, las claves del Token, los Códigos de verificación y la Biometría facial sustituyen a la firma manuscrita en los Canales Digitales y tienen su mismo valor. Toda Operación confirmada con uno o más de estos elementos se considera realizada por el Usuario a quien pertenecen y en nombre de la Empresa, salvo que se demuestre lo contrario o que la ley disponga que la responsabilidad corresponde al Banco.',
      'Antes de confirmar, el Usuario debe revisar el importe, la moneda, la Cuenta de cargo, los datos del beneficiario, las comisiones y, si corresponde, el Tipo de cambio. El Banco registra la fecha y la hora de cada Operación con la hora oficial del Perú. Los registros electrónicos del Banco constituyen prueba de las Operaciones, sin perjuicio de las demás pruebas que la Empresa pueda presentar.',
      'Una vez ejecutada, una transferencia no puede anularse por los Canales Digitales. Si el Usuario consignó por error los datos de otro beneficiario, puede pedir apoyo al Banco, que gestionará la devolución con la entidad o el titular que recibió el dinero. La devolución depende de la autorización de quien lo recibió.',
      'Cuando la App advierte que una Operación es igual a otra realizada poco antes, el Usuario debe comprobar si la primera fue procesada. Si decide continuar, ambas Operaciones son válidas. Del mismo modo, si la conexión se interrumpe después de confirmar, el Usuario debe revisar sus movimientos o el historial antes de intentarlo otra vez, pues la Operación pudo haber llegado al Banco.',
      'La constancia muestra el estado de la Operación en el momento de la consulta. El estado <b>Procesada</b> indica que el Banco la ejecutó; los estados <b>En proceso</b> y <b>Pendiente de firma</b>, que todavía no ha concluido; y los estados <b>Rechazada</b>, <b>Bloqueada</b> y <b>Expirada</b>, que no se ejecutará. Quien recibe una constancia debe verificar el abono en su propia cuenta antes de entregar bienes o prestar servicios.',
    ),
  },
  {
    subtitle: '6. Token',
    content: paragraphs(
      'El Token es un elemento de seguridad personal e intransferible. Las Operaciones que indique el Banco se confirman con una clave generada por el Token del Usuario, además de su Clave Web. Cada Usuario puede tener un solo Token activo.',
      'El Banco nunca pide más de una clave del Token para una misma Operación, salvo que la anterior haya vencido o haya sido rechazada. Si una página o una persona solicita varias claves seguidas, el Usuario debe detener la Operación y comunicarse con el Banco. Después de varios intentos con claves equivocadas, el Token se bloquea y debe ser habilitado nuevamente.',
    ),
    subcontents: [
      {
        subtitle: '6.1. Token físico',
        content: paragraphs(
          'El Banco entrega el Token físico al Usuario o a la persona que la Empresa designe. Desde la entrega, la Empresa responde por su custodia. Si el Token se daña por un defecto de fabricación, el Banco lo reemplaza sin costo. Si se pierde o se daña por el uso, el reemplazo puede tener el costo que indique el tarifario vigente.',
          'El Token físico tiene una batería sellada y una vida útil limitada. El Banco avisa con anticipación cuando corresponde renovarlo. El equipo que deja de usarse debe ser devuelto en una oficina para su desactivación y reciclaje.',
        ),
      },
      {
        subtitle: '6.2. Token Digital',
        content: paragraphs(
          'El Usuario puede convertir su teléfono en su Token mediante la App. Para ello confirma su identidad con Biometría facial o con un Código de verificación y acepta que el Token físico, si lo tenía, quede desactivado. El Token Digital funciona en un solo teléfono a la vez. Antes de cambiar, vender, prestar o enviar a reparar el teléfono, el Usuario debe desafiliar el Token Digital desde la App.',
          'Las claves se generan dentro del teléfono y no requieren conexión a internet. El Token Digital deja de funcionar si se desinstala la App, si se borran sus datos o si se restablece el teléfono. En esos casos, el Usuario debe afiliarse otra vez. El Banco puede negar la afiliación en teléfonos cuyo sistema operativo haya sido alterado o ya no reciba actualizaciones de seguridad.',
        ),
      },
    ],
  },
  {
    subtitle: '7. Horarios, límites y ejecución',
    content: paragraphs(
      'Los Canales Digitales están disponibles todos los días, a toda hora, salvo durante los trabajos de mantenimiento. Sin embargo, algunas Operaciones se ejecutan solo dentro de los horarios que se muestran en pantalla. Las que se ingresen fuera de ellos se procesan el día hábil siguiente o se rechazan, según lo que se informe antes de confirmar.',
      'Las transferencias a otros bancos dependen también de los horarios y las reglas de la Cámara de Compensación Electrónica, del Banco Central de Reserva del Perú y de la entidad de destino. Las transferencias al exterior pueden pasar por bancos intermediarios que cobran sus propias comisiones y pueden pedir información adicional sobre la operación o sus participantes.',
      'El Banco puede establecer importes máximos por Operación, por día o por Usuario. La Empresa puede fijar límites menores. Toda Operación requiere que la Cuenta de cargo tenga saldo suficiente en el momento de su ejecución, incluidas las comisiones y los impuestos; si no lo tiene, el Banco la rechaza y lo informa en la constancia.',
      'En las transferencias inmediatas a otros bancos, el abono depende de que la entidad de destino esté disponible y acepte la Operación. Si la rechaza, el importe se devuelve a la Cuenta de cargo. En las transferencias diferidas, el abono se realiza en el siguiente horario de compensación. Los horarios que se muestran en pantalla son referenciales cuando su cumplimiento depende de terceros.',
      'Los pagos de servicios y tributos se registran con los datos que proporciona la empresa o la entidad que los cobra. El Banco actúa solo como recaudador y no determina los importes, los vencimientos ni los recargos. Las dudas sobre ellos deben resolverse con quien emitió el recibo o la obligación.',
      'El pago anticipado o la cancelación de un crédito se rige por su contrato. Las solicitudes de desembolso con cargo a una línea aprobada se ejecutan en las condiciones de importe, plazo y tasa que el Usuario acepta antes de confirmar, y generan una obligación de la Empresa desde el momento del abono.',
    ),
  },
  {
    subtitle: '8. Obligaciones de la Empresa y de los Usuarios',
    list: [
      'Mantener en reserva la Clave Web, las claves del Token y los Códigos de verificación. El Banco nunca los solicita por teléfono, correo electrónico, mensajes ni redes sociales.',
      'No anotar las claves en el Dispositivo ni guardarlas en el navegador, y elegir una Clave Web que no pueda deducirse de datos personales o de la Empresa.',
      'Proteger el Dispositivo con un bloqueo de pantalla y mantener actualizados su sistema operativo y sus programas de seguridad.',
      'Ingresar a la Banca por Internet Empresas escribiendo su dirección en el navegador, y no desde enlaces recibidos por correo electrónico o mensajes.',
      'Cerrar la sesión al terminar y no dejar el Dispositivo sin vigilancia mientras la sesión esté abierta.',
      `Avisar de inmediato a la Banca por Teléfono ${PHONES} si se pierde o es robado el Dispositivo, el Token o la Tarjeta Vektal Empresarial, o si se sospecha que otra persona conoce una clave.`,
      'Revisar con frecuencia los saldos, los movimientos y las solicitudes pendientes, y comunicar al Banco toda Operación que no se reconozca.',
      'Entregar información veraz y los documentos que el Banco solicite para conocer a la Empresa, a sus beneficiarios finales y el origen o destino de los fondos.',
      'Utilizar los Canales Digitales solo para fines lícitos y propios del negocio, sin intentar alterar su funcionamiento ni acceder a información de otras personas.',
    ],
  },
  {
    subtitle: '9. Seguridad y bloqueo',
    subcontents: [
      {
        subtitle: '9.1. Medidas del Banco',
        content: paragraphs(
          'El Banco protege la información que se transmite por los Canales Digitales con mecanismos de cifrado y de autenticación. También analiza el Dispositivo, la conexión y la forma en que se usan los Canales Digitales para detectar accesos de terceros. Este análisis no registra las claves ni el contenido secreto que el Usuario escribe.',
          'Los mensajes de seguridad del Banco informan sobre ingresos desde un Dispositivo nuevo, cambios de clave, afiliación del Token Digital y Operaciones que se aparten de lo habitual. Si el Usuario recibe un aviso por una acción que no realizó, debe solicitar el bloqueo de inmediato. Ningún mensaje del Banco incluye enlaces que pidan ingresar claves.',
        ),
      },
      {
        subtitle: '9.2. Bloqueo a pedido de la Empresa',
        content: paragraphs(
          `La Empresa o el Usuario pueden solicitar el bloqueo del acceso, del Token o de la Tarjeta Vektal Empresarial a cualquier hora en la Banca por Teléfono ${PHONES}. El Banco entrega un código que acredita la fecha y la hora del pedido. Desde ese momento, la Empresa no responde por las Operaciones que se confirmen con los elementos bloqueados.`,
          'Para levantar el bloqueo, el Banco comprueba la identidad del Usuario y puede pedir que se cambien la Clave Web y el Token. Las solicitudes que estaban pendientes de firma se conservan, pero conviene revisarlas una por una antes de autorizarlas.',
        ),
      },
      {
        subtitle: '9.3. Bloqueo por decisión del Banco',
        content: paragraphs(
          'El Banco puede suspender el acceso, retener una Operación o pedir una comprobación adicional cuando detecte indicios de fraude, de suplantación o de uso contrario a la ley; cuando reciba una orden de autoridad competente; o cuando los Poderes del Usuario estén en duda. El Banco informa la medida por los medios de contacto registrados, salvo que la ley se lo impida, y la levanta cuando la causa haya desaparecido.',
          'La suspensión del acceso no impide que la Empresa disponga de su dinero por los demás canales, con las comprobaciones que correspondan. Una Operación retenida que no pueda confirmarse dentro del plazo informado se anula, y su importe queda disponible en la Cuenta de cargo.',
        ),
      },
    ],
  },
  {
    subtitle: '10. Comisiones, gastos e impuestos',
    list: [
      'El acceso a los Canales Digitales no tiene costo. Las Operaciones pueden generar comisiones y gastos, que se muestran antes de confirmar y constan en el tarifario vigente, publicado en la página web del Banco y disponible en sus oficinas.',
      'La Empresa autoriza al Banco a debitar de la Cuenta de cargo el importe de la Operación, sus comisiones, sus gastos y el Impuesto a las Transacciones Financieras o el tributo que lo reemplace.',
      'El costo del plan de datos o de la conexión a internet corresponde al Usuario o a la Empresa, según lo que acuerden con su proveedor.',
    ],
  },
  {
    subtitle: '11. Cambio de moneda',
    list: [
      'El Tipo de cambio que se muestra es el vigente en el momento de la consulta y puede variar hasta que el Usuario confirme la Operación.',
      'Cuando el Banco reserva un Tipo de cambio, lo mantiene durante el tiempo que se indica en pantalla. Si ese tiempo vence antes de la confirmación, el Usuario debe obtener una nueva cotización.',
      'Si la Operación requiere la firma de otros Usuarios, el Tipo de cambio se fija cuando firma el último de ellos, quien lo conoce y lo acepta antes de hacerlo.',
      'La Empresa puede negociar un Tipo de cambio preferencial con el Banco. El número de ticket que reciba es válido solo por el día, el importe y la moneda acordados.',
      'Una compra o venta de moneda ya ejecutada no puede revertirse. La Empresa puede realizar la Operación contraria al Tipo de cambio vigente en ese momento.',
      'Los límites, horarios y cuentas que admiten cambio de moneda se muestran en los Canales Digitales.',
    ],
  },
  {
    subtitle: '12. Responsabilidad del Banco',
    list: [
      'El Banco responde por la correcta ejecución de las Operaciones que hayan sido confirmadas y autorizadas conforme a este documento, así como por las pérdidas que la ley ponga a su cargo, como las Operaciones realizadas después de recibido un pedido de bloqueo.',
      'El Banco no responde por los daños que resulten de entregar las claves a terceros, de usar un Dispositivo alterado, de ingresar datos equivocados o de no comunicar a tiempo la pérdida de los elementos de seguridad, siempre que haya cumplido con sus propias obligaciones.',
      'El Banco no responde por las interrupciones causadas por fallas del proveedor de internet o de energía, por caso fortuito o por fuerza mayor. En esos casos, la Empresa puede utilizar los demás canales de atención.',
    ],
  },
  {
    subtitle: '13. Avisos y comunicaciones',
    content: paragraphs(
      'El Banco envía las constancias, los avisos de seguridad y las demás comunicaciones sobre los Canales Digitales al correo electrónico y al teléfono registrados, o los muestra en los propios Canales Digitales. Se entienden recibidos el día en que se envían o se muestran.',
      'El Usuario puede elegir en la App qué avisos opcionales desea recibir. Los avisos de seguridad no pueden desactivarse. La Empresa es responsable de mantener actualizados los datos de contacto de sus Usuarios.',
      'Las constancias que se comparten desde la App contienen datos de la Empresa y de terceros. Quien las comparte decide a quién las envía y por qué medio. El Banco recomienda no publicarlas en redes sociales ni enviarlas a personas que no participan en la Operación.',
    ),
  },
  {
    subtitle: '14. Propiedad intelectual',
    content: paragraphs(
      'Los programas, los diseños, las marcas y los contenidos de los Canales Digitales pertenecen al Banco o a quienes le han dado licencia. El Usuario puede utilizarlos solo para los fines de este documento. No está permitido copiarlos, modificarlos, descompilarlos ni extraer información de ellos por medios automáticos sin autorización escrita del Banco.',
      'Los Canales Digitales pueden contener enlaces a páginas de terceros. El Banco no controla su contenido ni sus prácticas de privacidad, que se rigen por las condiciones de cada página.',
      'La App utiliza funciones del teléfono, como la cámara, los avisos y la conexión a internet, únicamente con el permiso del Usuario y para los fines que se informan al solicitarlo. El Usuario puede retirar estos permisos desde los ajustes de su teléfono; algunos servicios dejarán entonces de estar disponibles en la App.',
    ),
  },
  {
    subtitle: '15. Atención de consultas y reclamos',
    content: paragraphs(
      `La Empresa puede presentar consultas, solicitudes y reclamos en la Banca por Teléfono ${PHONES}, en la red de oficinas o en el formulario de contacto ${link(COMPANY_INFO.contactForm)}. El Banco entrega un número de registro y responde dentro del plazo que establecen las normas vigentes.`,
      'Para agilizar la atención de un reclamo sobre una Operación, conviene tener a la mano su constancia o el código que aparece al final de los mensajes de la App. Si la Empresa no está conforme con la respuesta, puede acudir al Defensor del Cliente Financiero, al Indecopi, a la Superintendencia de Banca, Seguros y AFP o al Poder Judicial, según corresponda.',
    ),
  },
  {
    subtitle: '16. Modificación y término',
    content: paragraphs(
      'El Banco puede modificar este documento para incorporar servicios, reforzar la seguridad o adecuarse a las normas. Comunica los cambios por los Canales Digitales o por correo electrónico con la anticipación que exige la ley y nunca menos de cuarenta y cinco días antes de su entrada en vigencia, si afectan a la Empresa. Si la Empresa no está de acuerdo, puede dejar de utilizar los Canales Digitales sin penalidad alguna.',
      'La Empresa puede pedir en cualquier momento que se desactive el acceso de todos o de algunos de sus Usuarios. El Banco puede poner término al servicio cuando la Empresa deje de tener productos vigentes, cuando incumpla este documento o cuando la ley lo disponga. El término no afecta las Operaciones en curso ni las obligaciones que hayan nacido antes.',
      'Las mejoras que no reducen derechos ni aumentan costos, como los cambios de diseño, las correcciones o los servicios nuevos, pueden aplicarse de inmediato. Cuando el Banco deje de dar soporte a una versión de la App o de un sistema operativo, lo avisará con tiempo suficiente para que el Usuario se actualice.',
    ),
  },
  {
    subtitle: '17. Ley aplicable y vigencia',
    content: paragraphs(
      'Este documento se rige por las leyes de la República del Perú. Para toda controversia, las partes se someten a los jueces del lugar donde la Empresa tiene su domicilio registrado en el Banco. Si una disposición resultara inválida, las demás conservan su vigencia.',
      `Este documento está vigente desde que el Usuario lo acepta y por tiempo indefinido. La versión actual puede consultarse siempre en la App, y toda duda sobre su contenido puede resolverse en la Banca por Teléfono ${PHONES}.`,
    ),
  },
];
