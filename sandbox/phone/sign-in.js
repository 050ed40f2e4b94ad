// Signs in through the app's own pages, at a speed that a visitor can follow.
const frame = document.querySelector('iframe');
const pause = (time) => new Promise((resolve) => window.setTimeout(resolve, time));
const reads = (text) => (element) => element.textContent.trim().startsWith(text);

/** The first visible element of the app that fits, as soon as there is one. */
async function find(selector, fits = () => true) {
  for (let tries = 0; tries < 300; tries++) {
    const elements = [...(frame.contentDocument?.querySelectorAll(selector) ?? [])];
    const found = elements.find((element) => element.checkVisibility({ opacityProperty: true }) && fits(element));
    if (found) return found;
    await pause(50);
  }
  throw new Error(`The app shows no ${selector}`);
}

async function tap(selector, fits) {
  const button = await find(selector, fits);
  await pause(250);
  button.click();
}

async function type(selector, text) {
  const field = await find(selector);
  field.focus();
  // A card's number already begins in the field.
  for (const letter of text.slice(text.startsWith(field.value) ? field.value.length : 0)) {
    field.value += letter;
    const { InputEvent } = frame.contentWindow;
    field.dispatchEvent(new InputEvent('input', { bubbles: true, data: letter, inputType: 'insertText' }));
    await pause(60);
  }
  field.blur();
}

/** Starts the app again: every start begins signed out. */
async function restart() {
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  frame.contentWindow.location.replace('/');
  await loaded;
  const first = await find('qno-welcome button, qno-sign-in input');
  if (first.matches('button')) await tap('qno-welcome button', reads('Ingresar'));
}

export async function signIn({ document, number, password, cardKeys }) {
  await restart();
  if (document !== 'DNI') {
    await tap('qno-sign-in [role=combobox]');
    await tap('ion-modal label', reads(document));
    await tap('ion-modal button', reads('Aceptar'));
    await pause(500);
  }
  await type('qno-sign-in qno-select-input input', number);
  if (document === 'Tarjeta') {
    await tap('qno-sign-in qno-input-keyboard button');
    for (const key of cardKeys) await tap('qno-keyboard-modal button', reads(key));
  } else {
    await type('qno-sign-in qno-input input', password);
  }
  await tap('qno-sign-in button:not(:disabled)', reads('Ingresar'));
}
