// Every picture of the app: file name → icon of the Phosphor family, colours (names of tokens.css) and ground.
// A picture without a colour takes the colour of the text around it when it is shown as <ion-icon src="…">.

const control = (icon, weight = 'regular') => ({ icon, weight });
const tinted = (icon) => ({ icon, weight: 'duotone' });
const picture = (icon, colour = 'green') => ({ icon, weight: 'duotone', colour });
/** A rounded square with the icon in it: products, shortcuts, menus. */
const tile = (icon, colour = 'green', ground = 'green-soft') => ({ ...picture(icon, colour), ground, shape: 'tile' });
const circle = (icon, colour = 'green', ground = 'green-soft') => ({
  ...picture(icon, colour),
  ground,
  shape: 'circle',
});

/** Two files for a choice: the taken one and the other. */
const choice = (on, off, icon, more = {}) => ({
  [on]: { ...tile(icon), ...more },
  [off]: { ...tile(icon, 'ink-2', 'line'), ...more },
});
const PAYMENT = { width: 72, height: 48 };

const product = (name, icon) => ({
  [`icon/${name}-card.svg`]: tile(icon),
  [`icon/${name}-rounded.svg`]: circle(icon),
});

const bank = (name, label) => ({ [`images/bank-${name}.png`]: { plate: label } });

export const ICONS = {
  // Dialogs
  'icon/success.svg': picture('check-circle'),
  'icon/warning.svg': picture('warning', 'caution'),
  'icon/alert-yellow.svg': picture('warning-circle', 'caution'),
  'icon/process.svg': picture('hourglass-medium'),
  'icon/transh-bin-circle.svg': picture('trash', 'watermelon'),
  'icon/credit-modal.svg': picture('hand-coins'),
  'icon/recaptcha-img.svg': picture('shield-check'),
  'images/company.svg': picture('address-book'),

  // Toasts
  'icon/lineal_check.svg': control('check-circle'),
  'icon/info-error.svg': control('warning-circle'),

  // Message cards and empty lists
  'icon/information.svg': tinted('info'),
  'icon/clock.svg': tinted('clock'),
  'icon/lineal_cuidado.svg': control('warning'),
  'icon/money.svg': tinted('coins'),
  'icon/caveat.svg': tinted('warning'),
  'icon/token.svg': tinted('device-mobile'),
  'icon/any_movement.svg': tinted('tray'),

  // Header bar, fields, keypad
  'icon/btn-go-back.svg': control('arrow-left', 'bold'),
  'icon/close.svg': control('x', 'bold'),
  'icon/filter.svg': control('funnel'),
  'icon/shape.svg': control('share-network'),
  'icon/arrow_right.svg': control('caret-right', 'bold'),
  'icon/caret-down.svg': control('caret-down', 'bold'),
  'icon/search.svg': control('magnifying-glass'),
  'icon/eye.svg': control('eye'),
  'icon/eye-lash.svg': control('eye-slash'),
  'icon/refresh.svg': control('arrow-clockwise'),
  'icon/delete.svg': control('backspace'),
  'icon/business.svg': tinted('buildings'),
  'icon/beneficiary.svg': tinted('user'),
  'icon/icon-watshapp.svg': control('chat-circle-dots'),

  // Home and menus
  'icon/transfer.svg': tile('arrows-left-right'),
  'icon/pay.svg': tile('receipt'),
  'icon/transactions.svg': tile('list-magnifying-glass'),
  'icon/currency-change.svg': { shape: 'tile', ground: 'green-soft', colour: 'green' },
  'icon/star.svg': { icon: 'star', weight: 'fill', colour: 'warning' },
  'icon/usa.svg': { flag: 'usa' },
  'icon/pen.svg': { flag: 'peru' },
  'icon/logo_empresas.svg': { logo: 'words' },
  'icon/logo.svg': { logo: 'mark' },
  '../favicon.svg': { logo: 'mark' },

  // Products
  ...product('current-account', 'bank'),
  ...product('saving-account', 'piggy-bank'),
  ...product('term-deposit', 'vault'),
  ...product('mutual-fund', 'chart-line-up'),

  // Kinds of transfer, of payment and of authorization
  ...choice('images/transfer-to-third.svg', 'images/transfer-to-third-off.svg', 'users'),
  ...choice('images/transfer-own-account.svg', 'images/transfer-own-account-off.svg', 'arrows-left-right'),
  ...choice('images/transfer-abroad.svg', 'images/transfer-abroad-off.svg', 'globe-hemisphere-west'),
  ...choice('images/72_x_48_de_servicios_on.svg', 'images/72_x_48_de_servicios_off.svg', 'lightbulb', PAYMENT),
  ...choice('images/72_x_48_de_creditos_on.svg', 'images/72_x_48_de_creditos_off.svg', 'hand-coins', PAYMENT),
  ...choice('images/72_x_48_sunat_nps_on.svg', 'images/72_x_48_sunat_nps_off.svg', 'bank', PAYMENT),
  // The names are crossed: each file is made for the tile on which it stands ("Transacciones", then "Administración").
  ...choice('images/administracion_on.png', 'images/administracion_off.png', 'arrows-left-right'),
  ...choice('images/transacciones_on.png', 'images/transacciones_off.png', 'gear-six'),

  // Other banks: name plates, not their logos
  ...bank('bcp', 'BCP'),
  ...bank('citibank', 'Citi'),
  ...bank('scotiabank', 'Scotia'),
  ...bank('bbva', 'BBVA'),
  ...bank('pichincha', 'Pichincha'),
  ...bank('bif', 'BIF'),
  ...bank('mi-banco', 'Mibanco'),
  ...bank('falabella', 'Falabella'),
  ...bank('ripley', 'Ripley'),
  ...bank('santander', 'Santander'),

  // Steps of a new company
  'icon/icon_actualizadatos.svg': circle('note-pencil'),
  'icon/icon_seguro.svg': circle('shield-check'),
  'icon/validacion-error.svg': circle('x-circle', 'watermelon', 'error-soft'),
};
