/** The stories run on Chromium. This short walk shows whether the app also works on iPhones. */
import assert from 'node:assert/strict';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { type Sandbox, startServer } from '../sandbox/server.ts';
import { findWebKit } from '../tools/lib/browser.mjs';
import { root } from '../tools/lib/set-up.mjs';
import { Iphone } from './iphone.ts';

const webkit = findWebKit();
const missing = 'WebKit is missing: install webkit2gtk-driver and xvfb.';
const skip = !webkit && !process.env['CI'];
if (skip) console.log(`Note: nothing was tried on the engine of iPhones. ${missing}`);

const phone = new Iphone();
let bank: Sandbox;

before(async () => {
  if (skip) return;
  assert(webkit, missing);
  bank = await startServer({ port: 0, appFolder: join(root, 'dist/sandbox/browser') });
  await phone.open(webkit, bank.url);
});

after(async () => {
  await phone.close();
  await bank?.close();
});

test('a user who corrects a hidden document signs in', { skip }, async () => {
  await phone.type('Ingresa tu DNI', '4000000');
  // Two quick taps on the stars, then the last digit.
  await phone.type('Ingresa tu DNI', '2', 'doubleClick');
  await phone.type('Ingresa tu contraseña', WEB_PASSWORD);
  await phone.tap('Ingresar');
  await phone.find('h1, h2', 'Hola Julio');
});

test('a transfer reaches its receipt', { skip }, async () => {
  await phone.tap('Transferir');
  await phone.tap('Nueva transferencia');
  await phone.tap('Quenora');
  await phone.type('Número de cuenta', '2004001000017');
  await phone.tap('Continuar');
  await phone.tap('Cuenta de cargo', '[role="combobox"]');
  await phone.tap('3005500018', 'ion-modal label');
  await phone.tap('Aceptar');
  await phone.type('0.00', '125050');
  const { x, width } = await (await phone.find('input[placeholder="0.00"]')).getRect();
  assert(x > 0 && x + width < 390, `the amount goes from ${x} to ${x + width}`);
  await phone.tap('Continuar');
  await phone.tap('Confirmar');
  await phone.type('Ingresa tu clave web', WEB_PASSWORD);
  await phone.type('Ingresa tu clave Token', TYPED_CODE);
  await phone.tap('Confirmar', 'ion-modal button');
  await phone.find('h1, h2', 'Transferencia exitosa');
  await phone.find('main', 'S/ 1,250.50');
});

test('a dialog asks before the user leaves', { skip }, async () => {
  await phone.tap('Cuenta');
  await phone.tap('Cerrar sesión');
  const picture = await (await phone.find('.dialog-picture')).getRect();
  assert.equal(picture.width, picture.height);
  await phone.tap('Cerrar sesión', 'ion-alert button');
  await phone.find('h1', 'Inicia sesión');
});

test('a long picker opens at the chosen option', { skip }, async () => {
  await phone.goTo(`${bank.url}/kit?section=select`);
  await phone.tap('Cuenta Corriente 150', '[role="combobox"]');
  // Rows outside the sheet aren't drawn.
  await phone.find('ion-modal .name', 'Cuenta Corriente 150');
});
