/*
 * Runs the controls around the framed app. A changed switch takes one of three ways: as an event
 * into the app, as an order to the bank, or into local storage, where the app finds it. Buttons
 * copy values, reset the bank, or sign a person in through the app's own pages.
 */
import { signIn } from './sign-in.js';

// Sends the phone's events to the app in the frame. The app reads the phone's settings from the same storage.
const SETTINGS_KEY = 'quenora-sandbox';

const form = document.querySelector('form');
const note = document.querySelector('.note');
const readSettings = () => JSON.parse(localStorage.getItem(SETTINGS_KEY) ?? '{}');
/**
 * Without quenoraSandbox in the frame, as while the app is still loading, the event is dropped.
 */
const tellApp = (name, detail) => document.querySelector('iframe').contentWindow.quenoraSandbox?.emit(name, detail);
const tellBank = (path, body) => fetch(`/sandbox/${path}`, { method: 'POST', body: JSON.stringify(body) });

function say(text) {
  note.textContent = text;
  // Ends the fade of an earlier message, which would otherwise run along with the new one.
  note.getAnimations().forEach((animation) => animation.cancel());
  note.animate({ opacity: [0, 1, 1, 1, 0] }, 2000);
}

function keep(changes) {
  // JSON leaves out undefined members, so a change to undefined deletes a setting.
  localStorage.setItem(SETTINGS_KEY, JSON.stringify({ ...readSettings(), ...changes }));
  showSettings();
}

function showSettings() {
  for (const [name, value] of Object.entries(readSettings())) {
    // Some settings have no control, such as digitalTokenUser.
    if (form.elements[name]) form.elements[name].value = value;
  }
}

form.addEventListener('change', ({ target }) => {
  const { name, value } = target;
  if (name === 'appState') tellApp('app-state', { isActive: value === 'front' });
  else if (name === 'knowsFaces') tellBank('orders', { knowsFaces: value === 'yes' });
  else if (name === 'dollarMoves') tellBank('orders', { dollarMoves: Number(value) });
  else if (name === 'nextOutcome') tellBank('orders', { nextOutcome: value });
  else if (name === 'link') {
    tellApp('app-url-open', { url: `quenora://empresas/login/${value}` });
    // Back to the empty choice, so that the same link can be picked twice in a row.
    target.value = '';
  }
  // A token that is switched on here belongs to the next user who signs in.
  else keep({ [name]: value, ...(name === 'digitalToken' && { digitalTokenUser: undefined }) });
});

form.querySelector('button').addEventListener('click', async () => {
  await tellBank('reset');
  form.elements.knowsFaces.value = 'yes';
  form.elements.dollarMoves.value = '0';
  form.elements.nextOutcome.value = '';
  say('The bank has forgotten everything');
});

for (const button of document.querySelectorAll('[data-copy]')) {
  button.addEventListener('click', async () => {
    await navigator.clipboard.writeText(button.dataset.copy);
    say(`${button.dataset.copy} copied`);
  });
}

let isTyping = false;
for (const button of document.querySelectorAll('[data-number]')) {
  button.addEventListener('click', async () => {
    if (isTyping) return;
    isTyping = true;
    const { tokenOf } = button.dataset;
    // Stored before the sign-in, which loads the app anew. Other people have an empty tokenOf and
    // leave the token as it is.
    if (tokenOf) keep({ digitalToken: 'registered', digitalTokenUser: tokenOf });
    await signIn(button.dataset).catch((failure) => say(failure.message));
    isTyping = false;
  });
}

// The app also changes these settings, for example when the phone becomes a digital token.
window.addEventListener('storage', showSettings);
showSettings();
