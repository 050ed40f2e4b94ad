import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { MessageHelper } from '@session/errors/message.helper';
import { AlertType, type MessageEntry } from '@shared/texts/alert.types';
import { AlertService } from './alert.service';
import { LoadingService } from './loading.service';

const dialogs = () => [...document.querySelectorAll('ion-alert:not(.overlay-hidden)')];
const buttons = () => [...document.querySelectorAll<HTMLElement>('ion-alert .alert-button')];
const text = (selector: string) => document.querySelector(selector)?.textContent;

describe('AlertService', () => {
  let alerts: AlertService;

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [provideIonicAngular({ innerHTMLTemplatesEnabled: true, animated: false })],
    });
    alerts = TestBed.inject(AlertService);
    await alerts.preload();
  });
  afterEach(() => document.querySelectorAll('ion-alert, ion-toast, ion-loading').forEach((left) => left.remove()));

  /** Opens a dialog and waits until it is shown. `answer` is set once the user has closed it. */
  async function show(alert: MessageEntry, alertSave?: boolean) {
    const shown: { answer?: unknown } = {};
    const before = dialogs().length;
    void alerts.dialogShow(alert, alertSave).then((answer) => (shown.answer = answer));
    await vi.waitFor(() => expect(dialogs()).toHaveLength(before + 1));
    return shown;
  }

  it.each<[string, MessageEntry, string[], string, unknown]>([
    ['one button by default', { title: 'Hola' }, ['Entendido'], 'Entendido', { role: 'primary', data: true }],
    [
      'no second button unless told',
      { buttonSecondLabel: 'No' },
      ['Entendido'],
      'Entendido',
      { role: 'primary', data: true },
    ],
    [
      'both labels by default',
      { buttonSecondShow: true },
      ['Entendido', 'Ahora no'],
      'Ahora no',
      { role: 'secondary', data: true },
    ],
    [
      'the end of a session',
      { title: 'Sesión expirada' },
      ['Entendido'],
      'Entendido',
      { role: 'primary', data: undefined },
    ],
    [
      'the typed address',
      { containInput: true, valueInput: 'a@b.pe' },
      ['Entendido'],
      'Entendido',
      { role: 'primary', data: { emailUser: 'a@b.pe' } },
    ],
  ])('answers with the tapped button: %s', async (_, alert, labels, tapped, answer) => {
    const shown = await show(alert);
    expect(buttons().map((button) => button.textContent)).toEqual(labels);

    buttons()
      .find((button) => button.textContent === tapped)
      ?.click();

    await vi.waitFor(() => expect(shown.answer).toEqual(answer));
  });

  it('gives no answer when the app closes a dialog', async () => {
    const shown = await show({ title: 'Error' });
    const notice = await show({ title: 'Inactividad' }, false);

    await alerts.dismissAllAlerts();
    await alerts.dismissAllAlerts();

    expect(dialogs().map((dialog) => dialog.querySelector('h3')?.textContent)).toEqual(['Inactividad']);
    expect([shown, notice]).toEqual([{}, {}]);
  });

  it('shows one notice when two requests fail for the same reason, and each question by itself', async () => {
    const answers: unknown[] = [];
    const tell = (notice: MessageEntry) => void alerts.warn(notice).then(({ role }) => answers.push(role));
    tell({ title: 'Error', trackingId: '1' });
    tell({ title: 'Error', trackingId: '2' });
    await vi.waitFor(() => expect(dialogs()).toHaveLength(1));
    buttons()[0]?.click();
    await vi.waitFor(() => expect(answers).toEqual(['primary', 'primary']));

    tell({ title: 'Error' });
    for (const title of ['¿Seguro?', '¿Seguro?']) tell({ title, buttonSecondShow: true });
    await vi.waitFor(() => expect(dialogs()).toHaveLength(3));
  });

  it('hides the loading overlay first', async () => {
    const loading = TestBed.inject(LoadingService);
    await loading.show();
    await show({ title: 'Error' });
    expect(loading.isLoading).toBe(false);
    expect(document.querySelector('ion-loading')).toBeNull();
  });

  it('shows the tracking id, and removes markup that could run', async () => {
    await show({
      message: 'Saldo <b>bajo</b><img src="x" onerror="alert(1)"><script>alert(2)</script>',
      trackingId: '<i>7f2c</i>',
    });
    expect(document.querySelector('.dialog-text')?.innerHTML).toBe('Saldo <b>bajo</b>');
    expect(text('.dialog-id')).toBe('ID: <i>7f2c</i>');
  });

  it.each([
    ['intranet.validateuser.0290', 'Superaste el límite de intentos', 'máximo 24 horas'],
    ['error.captcha.login', undefined, 'No pudimos validar tu identidad'],
  ])('has a text for the code %s', async (errorCode, title, message) => {
    await show({ type: AlertType.warning, ...MessageHelper.get({ errorCode }) });
    expect(text('ion-alert h3')).toBe(title);
    expect(text('.dialog-text')).toContain(message);
  });

  it('opens web addresses outside the app', async () => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    await show({ message: '<a href="https://a.example/">formato</a>', valueUrlButton: 'https://b.example/' });

    document.querySelector<HTMLElement>('ion-alert a')?.click();
    buttons()[0]?.click();

    await vi.waitFor(() =>
      expect(open.mock.calls.map(([address]) => address)).toEqual(['https://a.example/', 'https://b.example/']),
    );
  });
});
