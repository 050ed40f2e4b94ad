// Replaces the bank's analytics tag: it identifies the visitor and sends the campaigns for the current page.
(() => {
  // The outside services answer this address and add -duotone to the name: truck.svg is read from
  // truck-duotone.svg. Their route takes lower-case letters and hyphens, so a name with a digit
  // would find no picture.
  const picture = (name) => `/sandbox/pictures/${name}.svg`;

  // The three differ on purpose in what the app has to handle: a form inside the app, a page
  // inside the app with a place at the end, and an outside address marked by isExternal.
  const OFFERS = [
    {
      id: 'OF-POS',
      category: 'Oferta POS',
      value: 'pos',
      noveltyDto: {
        description: 'Cobra con tarjeta en tu local, sin alquiler por tres meses',
        image: picture('cash-register'),
      },
      buttonDto: { description: 'Lo quiero' },
      url: 'main/discover/form-growth/CAMP-POS',
    },
    {
      id: 'OF-CAPITAL',
      orden: 'last',
      category: 'Oferta capital de trabajo',
      value: 'capital',
      noveltyDto: { description: 'Capital de trabajo para tu campaña de fin de año', image: picture('hand-coins') },
      buttonDto: { description: 'Ver tus créditos' },
      url: 'credit-payment/consult-home',
    },
    {
      id: 'OF-CURSOS',
      category: 'Oferta cursos',
      value: 'cursos',
      noveltyDto: { description: 'Cursos cortos y gratuitos para dueños de negocio', image: picture('graduation-cap') },
      buttonDto: { description: 'Conoce más' },
      url: 'https://example.com/cursos',
      isExternal: true,
    },
  ];

  // Extra members come last and win over the defaults: PR-POS replaces the url of the operations
  // list with that of the form. The value is the id in small letters, such as pr-envios.
  const promotion = (id, label, description, icon, more = {}) => ({
    id,
    category: `Promoción ${label}`,
    value: id.toLowerCase(),
    label,
    description,
    imgCard: picture(icon),
    url: 'main/operation/list',
    ...more,
  });
  const PROMOTIONS = [
    promotion('PR-POS', 'Tu POS a mitad de precio', 'Déjanos tus datos y te llamamos.', 'storefront', {
      url: 'main/discover/form-growth/CAMP-POS',
    }),
    promotion('PR-ENVIOS', 'Envíos a provincia', '15 % menos en encomiendas para tu empresa.', 'truck'),
    promotion('PR-SEGURO', 'Seguro para tu local', 'Protege tu mercadería desde S/ 39 al mes.', 'shield-check'),
    promotion('PR-VIAJES', 'Viajes de negocio', 'Tarifas especiales a ocho ciudades.', 'airplane-tilt'),
    promotion('PR-ASESORIA', 'Asesoría contable', 'La primera consulta no tiene costo.', 'chart-line-up', {
      orden: 'last',
    }),
  ];

  // Fields are required unless the extra members say otherwise, as they do for visita, propio and
  // domingo.
  const entry = (type, key, label, more = {}) => ({ type, key, label, required: true, ...more });
  // One field of each type used here, so that a single form shows them all. Its idForm is the last
  // part of the url in OF-POS and PR-POS; changing one means changing the others.
  const FORM = {
    idForm: 'CAMP-POS',
    title: 'Tu POS Quenora',
    subTitle: 'Cuéntanos de tu negocio y un asesor te llamará en 24 horas.',
    btnText: 'Enviar',
    inputList: [
      entry('text', 'local', 'Nombre del local', { placeHolder: 'Ingresa el nombre', length: 40 }),
      entry('currency', 'ventas', 'Ventas al mes', { placeHolder: '0.00', length: 12 }),
      entry('email', 'correo', 'Correo electrónico', { placeHolder: 'nombre@empresa.pe' }),
      entry('numeric', 'celular', 'Celular', { placeHolder: '9 dígitos', length: 9 }),
      entry('date', 'visita', 'Fecha para visitarte', { required: false }),
      entry('select', 'rubro', 'Rubro', {
        placeHolder: 'Elige un rubro',
        options: ['Comercio', 'Restaurante', 'Servicios'].map((label) => ({ label, value: label.toUpperCase() })),
      }),
      entry('check', 'propio', 'El local es propio', { required: false }),
      entry('radio', 'domingo', 'Atiendo los domingos', { required: false }),
      entry('chargeAccount', 'cargo', 'Cuenta para el cargo mensual'),
      entry('destinyAccount', 'abono', 'Cuenta para recibir tus ventas'),
      entry('securityPolitics', 'terminos', 'Acepto los', {
        linkLabel: 'términos y condiciones',
        data: [
          {
            title: 'Términos y condiciones',
            child: '<p>El equipo se entrega en <b>préstamo de uso</b>.</p><ul><li>Sin plazo mínimo.</li></ul>',
          },
        ],
      }),
    ],
  };
  // Carries the same id as the form, CAMP-POS, and describes the product that the form asks for.
  const PRODUCT = {
    id: 'CAMP-POS',
    img: picture('cash-register'),
    description: 'Acepta todas las tarjetas y recibe tu dinero al día siguiente.',
    detail: [
      { img: picture('percent'), label: 'Comisión única', description: '2.9 % por venta, sin cargos fijos.' },
      { img: picture('clock'), label: 'Abono en 24 horas', description: 'Directo a tu cuenta de la empresa.' },
    ],
  };

  /** The phone page can switch offers off. At first all are on. */
  /** The switches of the phone page. */
  const chosen = (name) => JSON.parse(localStorage.getItem('quenora-sandbox') ?? '{}')[name];

  // The app takes only the first offer of an event, so there is an event for each.
  const bringOffers = () => {
    // Three offers and five promotions make eight events, with the other list empty each time. An
    // event with all three offers would bring just the first.
    for (const offer of OFFERS) window.ejecutEventNumOfferPromotions([offer], []);
    for (const promoted of PROMOTIONS) window.ejecutEventNumOfferPromotions([], [promoted]);
  };
  // Keyed by the tag name of the page that has come into view; pages without an entry get nothing.
  // The home page receives everything, the discover list just offers and promotions.
  const CAMPAIGNS = {
    'qno-home': () => {
      window.ejecutEventActiveDiscover(true);
      window.executActiveLineTurn(true);
      // The two switches compare differently because their defaults differ: with nothing stored,
      // money exchange is off and reserved rates are on. Both are read at each visit, so a change
      // shows when the home page is next entered.
      window.executeEventActiveMoneyExchange(chosen('moneyExchange') === 'on');
      window.executeEventActiveTransfersWithCVD(chosen('transfersWithCVD') !== 'off');
      window.ejecutEventFormGrowth(FORM);
      window.executEventProductDetail(PRODUCT);
      bringOffers();
    },
    'qno-discover-list': bringOffers,
  };

  // A page only gets events while it is shown, so they are sent at each visit.
  document.addEventListener('ionViewDidEnter', ({ target }) => CAMPAIGNS[target.localName]?.(), { capture: true });

  document.cookie = 'mbox=session#sandbox-session; path=/; samesite=lax';
  // Fixed ids in place of those that the analytics tag would give, so every visitor looks the same
  // to the app.
  window.quenoraVisitor = {
    getVisitorId: () => 'sandbox-visitor',
    getSupplementalDataId: () => 'sandbox-supplemental',
  };
})();
