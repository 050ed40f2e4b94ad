/*
 * Maps each file name to the description of its picture. Small functions build the usual
 * descriptions, some of them two files at a time, and their results are spread into one object.
 * Nothing is drawn here: the script that writes the pictures goes through the entries and hands
 * each to draw(). Names of icons and colours are plain strings, so the type checker doesn't notice
 * a wrong one; it comes to light as an error when the picture is drawn.
 */
import type { Picture } from './picture.ts';

// All pictures of the app, by file name under public/assets. The icons are from Phosphor.

/** Has the colour of the text around it. */
const control = (icon: string, weight: 'regular' | 'bold' = 'regular'): Picture => ({ kind: 'icon', icon, weight });
/**
 * Also has the colour of the surrounding text, but in the duotone weight, where one part of the
 * icon is paler. A single colour is enough for both tones.
 */
const tinted = (icon: string): Picture => ({ kind: 'icon', icon, weight: 'duotone' });
/**
 * Unlike tinted, this writes a fixed colour into the file, so the picture looks the same wherever
 * it stands. The colour is a name from tokens.css: picture('warning', 'caution') is a warning sign
 * in the value of "caution".
 */
const picture = (icon: string, colour = 'green'): Picture => ({ kind: 'icon', icon, weight: 'duotone', colour });

/**
 * The first call fixes the shape and the second describes the picture. A default also applies when
 * undefined is passed, so choice can hand on a missing width and height and still get 44 x 44. The
 * size of the icon isn't given here but follows from the height: below 80 it is 24, from 80 on 48.
 * The token picture of 176 x 80 therefore already has the large icon.
 */
const onGround =
  (kind: 'tile' | 'circle') =>
  (icon?: string, colour = 'green', ground = 'green-soft', width = 44, height = 44): Picture => ({
    kind,
    icon,
    colour,
    ground,
    width,
    height,
  });
/**
 * Called without an icon, as for currency-change.svg, it gives the picture of soles and dollars,
 * which is laid out for the default size of 44 x 44.
 */
const tile = onGround('tile');
/**
 * The radius is half the width, and the height only moves the centre, so both must be equal. With
 * 88 x 48 the circle would be cut off above and below.
 */
const circle = onGround('circle');

/** Two files for a tile: while it is chosen and while it isn't. */
const choice = (on: string, off: string, icon: string, width?: number, height?: number) => ({
  [on]: tile(icon, 'green', 'white', width, height),
  [off]: tile(icon, 'ink-2', 'line', width, height),
});
/**
 * payment('sunat_nps', 'bank') gives images/72_x_48_sunat_nps_on.svg and the same name with _off.
 * The size in the name is only text; the numbers 72 and 48 at the end set the real one, so the two
 * have to change together.
 */
const payment = (name: string, icon: string) =>
  choice(`images/72_x_48_${name}_on.svg`, `images/72_x_48_${name}_off.svg`, icon, 72, 48);

/**
 * Two files for a tab: tab('home', 'house') gives icon/home.svg with the outline and
 * icon/home-on.svg with the filled icon. Neither has a colour, so both follow the text of the tab.
 * The return type is needed: without it, TypeScript would widen "icon" and "fill" to string, and
 * the object would no longer fit Picture.
 */
const tab = (name: string, icon: string): Record<string, Picture> => ({
  [`icon/${name}.svg`]: control(icon),
  [`icon/${name}-on.svg`]: { kind: 'icon', icon, weight: 'fill' },
});

/**
 * The same green icon on two grounds: product('term-deposit', 'vault') gives
 * icon/term-deposit-card.svg as a tile and icon/term-deposit-rounded.svg as a circle, both 44 x
 * 44.
 */
const product = (name: string, icon: string) => ({
  [`icon/${name}-card.svg`]: tile(icon),
  [`icon/${name}-rounded.svg`]: circle(icon),
});

/**
 * The first argument is for the file name and the second is the text on the plate, as in
 * "mi-banco" and "Mibanco". The plates are PNG because their text needs the Figtree font, which
 * the browser has at hand while it takes the picture. A new bank therefore appears only after a
 * run with --png.
 */
const bank = (file: string, name: string): Record<string, Picture> => ({
  [`images/bank-${file}.png`]: { kind: 'plate', name },
});

/**
 * The paths start at public/assets, so "../favicon.svg" lands in public itself. The ending decides
 * how a picture is made: .svg files on a normal run when something has changed, .png files only
 * with --png. For a name that occurs twice, the later entry wins. The bold signature relies on
 * this and must stay below the tab that it replaces. Removing an entry doesn't delete the file
 * that was written for it.
 */
export const ICONS: Readonly<Record<string, Picture>> = {
  // Dialogs
  'icon/success.svg': picture('check-circle'),
  'icon/warning.svg': picture('warning', 'caution'),
  'icon/alert-yellow.svg': picture('warning-circle', 'caution'),
  'icon/process.svg': picture('hourglass-medium'),
  'icon/transh-bin-circle.svg': picture('trash', 'watermelon'),
  'icon/credit-modal.svg': picture('hand-coins'),
  'icon/recaptcha-img.svg': picture('shield-warning', 'caution'),
  'images/company.svg': picture('address-book'),

  // Sign-in
  'images/welcome_ilu.svg': { kind: 'scene', icon: 'storefront', beside: ['coins', 'chart-line-up'] },
  'icon/avatar.svg': tinted('user-circle'),
  'icon/new-user.svg': circle('hand-waving', 'green', 'green-soft', 48, 48),
  'icon/help.svg': tinted('question'),
  'icon/phone.svg': tinted('phone'),
  'images/choose-company.svg': circle('buildings', 'green', 'green-soft', 88, 88),
  'images/selfie.svg': circle('user-focus', 'green', 'green-soft', 88, 88),
  'images/identity-valid.svg': circle('check-fat', 'green', 'green-soft', 88, 88),
  'icon/rule-open.svg': control('circle'),
  'images/promo-token.svg': { kind: 'scene', icon: 'device-mobile', beside: ['shield-check', 'password'] },

  // Toasts
  'icon/lineal_check.svg': control('check-circle'),
  'icon/info-error.svg': control('warning-circle'),

  // Message cards and empty lists
  'icon/information.svg': tinted('info'),
  'icon/clock.svg': tinted('clock'),
  'icon/signed.svg': { kind: 'icon', icon: 'check-circle', weight: 'fill' },
  'icon/unsigned.svg': control('circle-dashed'),
  'icon/lineal_cuidado.svg': control('warning'),
  'icon/money.svg': tinted('coins'),
  'icon/caveat.svg': tinted('warning'),
  'icon/token.svg': tinted('device-mobile'),
  'icon/any_movement.svg': tinted('tray'),
  'icon/not-connection.svg': tinted('wifi-slash'),

  'images/ilustraciones_176_x_80_token_digital.svg': tile('device-mobile', 'green', 'green-soft', 176, 80),
  'images/ilustraciones_176_x_80_token_fisico.svg': tile('calculator', 'green', 'green-soft', 176, 80),

  // Header bar, fields, keypad
  'icon/btn-go-back.svg': control('arrow-left', 'bold'),
  'icon/close.svg': control('x', 'bold'),
  'icon/filter.svg': control('funnel'),
  'icon/shape.svg': control('share-network'),
  'icon/arrow_right.svg': control('caret-right', 'bold'),
  'icon/caret-down.svg': control('caret-down', 'bold'),
  'icon/search.svg': control('magnifying-glass'),
  'icon/calendar.svg': control('calendar-blank'),
  'icon/eye.svg': control('eye'),
  'icon/eye-lash.svg': control('eye-slash'),
  'icon/refresh.svg': control('arrow-clockwise'),
  'icon/loans.svg': picture('hand-coins'),
  'icon/delete.svg': control('backspace'),
  'icon/trash.svg': control('trash'),
  'icon/business.svg': tinted('buildings'),
  'icon/beneficiary.svg': tinted('user'),
  'icon/icon-watshapp.svg': control('chat-circle-dots'),

  // Tab bar: the current tab has a filled icon
  ...tab('home', 'house'),
  ...tab('operation', 'swap'),
  ...tab('business-growth', 'storefront'),
  ...tab('authorization', 'signature'),
  // The filled signature is a sheet of paper, which is hard to recognise.
  'icon/authorization-on.svg': control('signature', 'bold'),
  ...tab('account', 'user-circle'),

  // Authorizations
  'icon/regular_bloqueo.svg': picture('lock'),
  'icon/regular_done.svg': { kind: 'icon', icon: 'check-circle', weight: 'fill' },
  'icon/icon_regular_bloqueo.svg': { kind: 'icon', icon: 'lock', weight: 'fill' },
  'icon/icon_regular_fallo.svg': { kind: 'icon', icon: 'x-circle', weight: 'fill' },

  // Account
  'icon/ayuda_contacto.svg': control('headset'),
  'icon/config.svg': control('gear-six'),
  'icon/logout.svg': control('sign-out'),
  'icon/alert.svg': tinted('bell'),
  'images/watsapp_contacto.svg': circle('chat-circle-dots', 'green', 'card', 56, 56),
  'images/audifono.svg': circle('headset', 'information', 'card', 56, 56),

  // Actions on an account's card
  'icon/edit.svg': control('pencil-simple'),
  'icon/copy.svg': control('copy'),
  'icon/send.svg': control('paper-plane-tilt'),

  // Tutorial
  'images/slide.svg': { kind: 'phone', icons: ['bank', 'hand-waving', 'storefront'] },
  'images/onb-slide-1.svg': { kind: 'phone', icons: ['eye', 'chart-line-up', 'wallet'] },
  'images/onb-slide-2.svg': { kind: 'phone', icons: ['receipt', 'arrows-left-right', 'signature'] },
  'images/onb-slide-3.svg': { kind: 'phone', icons: ['percent', 'storefront', 'gift'] },
  'images/onb-slide-4.svg': { kind: 'phone', icons: ['key', 'shield-check', 'device-mobile'] },

  // Digital token
  'images/token-offer.svg': { kind: 'phone', icons: ['password', 'shield-check', 'check-fat'] },
  'images/token-done.svg': { kind: 'phone', icons: ['check-fat', 'password', 'confetti'] },
  'images/confetti.svg': { kind: 'confetti' },
  'images/token_no_afiliado.svg': circle('lock-key', 'ink-2', 'line', 88, 88),
  'images/ilustraciones_88_token.svg': circle('device-mobile', 'green', 'green-soft', 88, 88),
  'images/ilustraciones_88_otp.svg': circle('envelope-simple-open', 'green', 'green-soft', 88, 88),
  'images/ilustraciones_88_selfie.svg': circle('user-focus'),
  'images/fondo_iluminado.svg': circle('lightbulb'),
  'images/no_accesorios.svg': circle('sunglasses'),

  // Home and menus
  'icon/transfer.svg': tile('arrows-left-right'),
  'icon/pay.svg': tile('receipt'),
  'icon/transactions.svg': tile('list-magnifying-glass'),
  'icon/currency-change.svg': tile(),
  'images/line_turn.svg': picture('hand-coins'),
  'images/afiliacion_token.svg': picture('shield-check'),
  'images/business-account.svg': picture('storefront'),
  'images/token_banner.svg': picture('calendar-check'),
  'icon/star.svg': { kind: 'icon', icon: 'star', weight: 'fill', colour: 'warning' },
  'icon/special-rate.svg': { kind: 'icon', icon: 'star', weight: 'fill' },
  'icon/swap.svg': control('arrows-down-up', 'bold'),
  'icon/usa.svg': { kind: 'flag', country: 'usa' },
  'icon/pen.svg': { kind: 'flag', country: 'peru' },
  'icon/logo_empresas.svg': { kind: 'logo', words: true },
  'icon/logo.svg': { kind: 'logo', words: false },
  '../favicon.svg': { kind: 'logo', words: false },

  // Empty lists
  'icon/surprise.svg': picture('piggy-bank'),

  // Products
  ...product('current-account', 'bank'),
  ...product('saving-account', 'piggy-bank'),
  ...product('term-deposit', 'vault'),
  ...product('mutual-fund', 'chart-line-up'),

  // Credits, in soles and in dollars: on a card and in a circle
  'icon/credits_rectangle.svg': tile('hand-coins'),
  'icon/credits_usd.svg': tile('currency-dollar'),
  'icon/credits_rounded.svg': circle('hand-coins'),
  'icon/credits_rounded_usd.svg': circle('currency-dollar'),
  'icon/only-app.svg': circle('device-mobile', 'white', 'green'),

  // Kinds of transfer, of payment and of authorization
  ...choice('images/transfer-to-third.svg', 'images/transfer-to-third-off.svg', 'users'),
  ...choice('images/transfer-own-account.svg', 'images/transfer-own-account-off.svg', 'arrows-left-right'),
  ...choice('images/transfer-abroad.svg', 'images/transfer-abroad-off.svg', 'globe-hemisphere-west'),
  ...payment('de_servicios', 'lightbulb'),
  ...payment('de_creditos', 'hand-coins'),
  ...payment('sunat_nps', 'bank'),
  // The names are swapped: the first file is for the tile "Transacciones", the second for "Administración".
  ...choice('images/administracion_on.png', 'images/administracion_off.png', 'arrows-left-right'),
  ...choice('images/transacciones_on.png', 'images/transacciones_off.png', 'gear-six'),

  // Steps of a payment
  'icon/step-credit.svg': tile('hand-coins'),
  'icon/step-quota.svg': tile('list-checks'),
  'icon/step-account.svg': tile('bank'),
  'icon/step-number.svg': tile('hash'),
  'icon/step-confirm.svg': tile('check-circle'),
  'icon/step-share.svg': tile('share-network'),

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

  // Change from the card to a document
  'images/ilustraciones_96_x_120_dni.svg': tile('identification-card', 'green', 'white', 96, 120),
  'images/app-not-available.svg': circle('device-mobile-slash', 'green', 'green-soft', 88, 88),

  // Steps of a new company
  'images/onboarding-status.svg': { kind: 'phone', icons: ['hourglass-medium', 'shield-check', 'storefront'] },
  'images/onboarding-enabled.svg': { kind: 'phone', icons: ['check-fat', 'storefront', 'coins'] },
  'images/error-validation.svg': circle('shield-warning', 'watermelon', 'error-soft', 88, 88),
  'icon/icon_actualizadatos.svg': circle('note-pencil'),
  'icon/icon_seguro.svg': circle('shield-check'),
  'icon/validacion-error.svg': circle('x-circle', 'watermelon', 'error-soft'),
};
