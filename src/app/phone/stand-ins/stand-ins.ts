import type { MonitoringAgent } from './monitoring-agent.model';
import type {
  CertificatePinPlugin,
  CollectorNative,
  DigipassPlugin,
  DigitalBankingPlugin,
  FaceCapturePlugin,
  TokenAnswer,
  TokenRegistration,
} from './shell-plugins.model';
import type { PhoneEvents, StandIns, StopListening } from './stand-ins.model';

/** Simulates the phone in a browser. The build for the bank doesn't contain this file. */

const SETTINGS_KEY = 'quenora-sandbox';
/** The only token code that the stand-in bank accepts. */
const TOKEN_CODE = '123456';
/** The stand-in bank sends this when a phone becomes a digital token. */
const ACTIVATION_CODE = /^123456\d{15}$/;
const ONE_PIXEL = 'R0lGODlhAQABAAAAACw=';
const CALLS_KEPT = 500;

interface Settings {
  /** Result of the next selfie: 1 done, 2 camera not allowed, 3 cancelled, 4 out of time. */
  faceCapture?: '1' | '2' | '3' | '4';
  pinning?: 'match' | 'mismatch';
  deviceRisk?: 'present' | 'absent';
  recaptcha?: 'ok' | 'fail';
  /** Whether this phone is a digital token. Registering in the app changes it too. */
  digitalToken?: 'none' | 'registered';
  /** The user of the token. When missing, it is the signed-in user. */
  digitalTokenUser?: string;
  /** Delay of each answer of the token, in milliseconds. */
  tokenDelay?: string;
  /** The call that the token refuses. */
  tokenRefuses?: keyof DigipassPlugin;
}

function readSettings(): Settings {
  try {
    return JSON.parse(localStorage.getItem(SETTINGS_KEY) ?? '{}') as Settings;
  } catch {
    return {};
  }
}

/** Read from storage each time: the page around the phone and the tests also change it. */
const settings = new Proxy<Settings>(
  {},
  {
    get: (_target, name) => readSettings()[name as keyof Settings],
    set: (_target, name, value) => {
      localStorage.setItem(SETTINGS_KEY, JSON.stringify({ ...readSettings(), [name]: value as unknown }));
      return true;
    },
  },
);

const phone = new EventTarget();
const calls: { readonly facility: string; readonly call: string; readonly argument: unknown }[] = [];

function record(facility: string, call: string, argument?: unknown): void {
  calls.push({ facility, call, argument });
  if (calls.length > CALLS_KEPT) calls.shift();
}

function emit(name: string, detail: unknown = {}): void {
  if (name === 'back-button') document.dispatchEvent(new Event('backbutton'));
  else if (name === 'keyboard') {
    const { shown } = detail as { readonly shown: boolean };
    window.dispatchEvent(new CustomEvent(shown ? 'ionKeyboardDidShow' : 'ionKeyboardDidHide'));
  } else phone.dispatchEvent(new CustomEvent(name, { detail }));
}

function listen<K extends keyof PhoneEvents>(name: K, listener: (event: PhoneEvents[K]) => void): StopListening {
  const handler = (event: Event): void => listener((event as CustomEvent<PhoneEvents[K]>).detail);
  phone.addEventListener(name, handler);
  return () => phone.removeEventListener(name, handler);
}

Object.assign(globalThis, { quenoraSandbox: { settings, emit, calls } });

const certificatePin: CertificatePinPlugin = {
  check: async () => ({ fingerprintMatched: settings.pinning !== 'mismatch' }),
};

function tokenAnswer(status: 'success' | 'error', body = ''): TokenAnswer {
  return { answer: JSON.stringify({ status, body, date: new Date().toISOString() }) };
}

/** "success" and "enabled" always come together, because callers check one or both of them. */
function registered(userId?: string): TokenAnswer {
  const owner = settings.digitalTokenUser;
  const mine = userId === undefined || owner === undefined || owner === userId;
  return settings.digitalToken === 'registered' && mine ? tokenAnswer('success', 'enabled') : tokenAnswer('error');
}

/** Keeps the call without the salt and the static vector: the page around the phone shows it. */
async function askToken(
  call: keyof DigipassPlugin,
  argument: Partial<Omit<TokenRegistration, 'salt' | 'staticVector'>>,
  answer: () => TokenAnswer,
): Promise<TokenAnswer> {
  record('digipass', call, argument);
  const delay = Number(settings.tokenDelay ?? 0);
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
  return settings.tokenRefuses === call ? tokenAnswer('error') : answer();
}

const digipass: DigipassPlugin = {
  register: ({ serialNumber, activationCode, userId }) =>
    askToken('register', { serialNumber, activationCode, userId }, () => {
      if (!ACTIVATION_CODE.test(activationCode)) return tokenAnswer('error');
      settings.digitalToken = 'registered';
      settings.digitalTokenUser = userId;
      return tokenAnswer('success', `${serialNumber}-000000`);
    }),
  unregister: () =>
    askToken('unregister', {}, () => {
      settings.digitalToken = 'none';
      settings.digitalTokenUser = undefined;
      return tokenAnswer('success');
    }),
  checkRegistry: () => askToken('checkRegistry', {}, registered),
  checkRegistryWithUser: ({ userId }) => askToken('checkRegistryWithUser', { userId }, () => registered(userId)),
  generateOTP: () =>
    askToken('generateOTP', {}, () =>
      settings.digitalToken === 'registered' ? tokenAnswer('success', TOKEN_CODE) : tokenAnswer('error'),
    ),
};

const digitalBanking: DigitalBankingPlugin = {
  getData: async () => (settings.deviceRisk === 'absent' ? null : { source: 'sandbox' }),
};

const faceCapture: FaceCapturePlugin = {
  startExtraction: async () => {
    const finishStatus = Number(settings.faceCapture ?? '1');
    if (finishStatus === 1) return { finishStatus, bestImage: ONE_PIXEL, templateRaw: 'sandbox-face' };
    return finishStatus === 2 ? { finishStatus, errorType: '3' } : { finishStatus };
  },
};

const collector: CollectorNative = {
  initialize: async (service) => record('collector', 'initialize', service),
  start: async () => {
    record('collector', 'start');
    return { enableInput: true, enableTouch: true };
  },
  setCsid: async (session) => record('collector', 'setCsid', session),
  setUserId: async (user) => record('collector', 'setUserId', user),
  sendContext: async (step) => record('collector', 'sendContext', step),
  sendTouchEvents: async (touch) => record('collector', 'sendTouchEvents', touch),
  sendInputEvents: async (input) => record('collector', 'sendInputEvents', input),
};

const monitoring: MonitoringAgent = {
  page: {
    reportError: (error) => record('monitoring', 'reportError', error),
    identifyUser: (id) => record('monitoring', 'identifyUser', id),
  },
  business: { sendBizEvent: (type, fields) => record('monitoring', 'sendBizEvent', { type, fields }) },
};

async function recaptcha(action: string): Promise<string> {
  if (settings.recaptcha === 'fail') throw new Error('reCAPTCHA refused');
  return `sandbox-recaptcha-${action}`;
}

export const standIns: StandIns = {
  certificatePin,
  digipass,
  digitalBanking,
  faceCapture,
  collector,
  monitoring,
  recaptcha,
  listen,
};
