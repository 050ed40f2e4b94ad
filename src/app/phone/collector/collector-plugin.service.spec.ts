import { TestBed } from '@angular/core/testing';
import type { CollectorNative, InputRecord, TouchRecord } from '../stand-ins/shell-plugins.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';
import { CollectorPluginService } from './collector-plugin.service';

describe('CollectorPluginService', () => {
  const initialize = vi.fn(async () => undefined);
  let sent: unknown[][];
  let service: CollectorPluginService;

  beforeEach(() => {
    // Listeners of earlier tests are still on the page and must not write here.
    const calls: unknown[][] = (sent = []);
    localStorage.setItem('quenora-device', 'a-device-id-of-more-than-twenty-characters');
    initialize.mockReset();
    const note =
      (call: string) =>
      async (argument: unknown): Promise<void> =>
        void calls.push([call, argument]);
    const collector: CollectorNative = {
      initialize,
      start: async () => ({ enableInput: true, enableTouch: true }),
      setCsid: note('csid'),
      setUserId: note('user'),
      sendContext: note('context'),
      sendTouchEvents: note('touch'),
      sendInputEvents: note('input'),
    };
    TestBed.configureTestingModule({ providers: [{ provide: STAND_INS, useValue: { collector } }] });
    service = TestBed.inject(CollectorPluginService);
  });

  /** The app doesn't wait for the collector, the tests do. */
  const startCollecting = async () => {
    const listen = vi.spyOn(document, 'addEventListener');
    await service.initializeCollectorPlugin();
    await vi.waitFor(() => expect(listen).toHaveBeenCalledWith('touchcancel', expect.anything(), expect.anything()));
    listen.mockRestore();
  };
  const inputs = () => sent.filter(([call]) => call === 'input').map(([, record]) => record as InputRecord);

  it('reports edits, but never the value of a secret field', async () => {
    document.body.innerHTML = `
      <input id="document" type="text"><input name="mail" type="email"><select><option>a</option></select>
      <input id="password" type="password"><div data-secret><input id="code" type="text"></div>`;
    await startCollecting();

    const fields = document.querySelectorAll<HTMLInputElement>('input, select');
    // The eye button beside a web password shows its text.
    document.querySelector('#password')?.setAttribute('type', 'text');
    for (const field of fields) {
      if (field.tagName === 'INPUT') field.value = 'typed';
      field.dispatchEvent(new Event('input'));
    }
    expect(
      inputs().map(({ elementId, elementName, inputType, inputText }) => [
        elementId || elementName,
        inputType,
        inputText,
      ]),
    ).toEqual([
      ['document', 0, 'typed'],
      ['mail', 11, 'typed'],
      ['', 9, 'a'],
      ['password', 0, ''],
      ['code', 0, ''],
    ]);
  });

  it('reports every finger of a touch', async () => {
    await startCollecting();
    const finger = { screenX: 1, screenY: 2, pageX: 3, pageY: 4, radiusX: 10, radiusY: 20, force: 0.5 };
    const changedTouches = [
      { ...finger, identifier: 0 },
      { ...finger, identifier: 1 },
    ];
    document.dispatchEvent(Object.assign(new Event('touchend'), { changedTouches }));

    const touches = sent.filter(([call]) => call === 'touch').map(([, record]) => record as TouchRecord);
    const common = { x: 1, y: 2, ah: 0, fh: 0, diffX: 3, diffY: 4, size: 15, pressure: 0.5, actionIndex: 0 };
    expect(touches).toEqual([
      { ...common, actionMasked: 0 },
      { ...common, actionMasked: 1 },
    ]);
  });

  it('gives the next user another session id', async () => {
    vi.useFakeTimers({ now: 1_700_000_000_000 });
    await service.setCSID();
    const first = service.getCSID();
    vi.setSystemTime(1_700_000_000_001);
    await service.collectorLogout();
    vi.useRealTimers();

    expect(first).toBe('a-device-id-of-more-1700000000000');
    expect(service.getCSID()).toBe('a-device-id-of-more-1700000000001');
    expect(sent.slice(1)).toEqual([
      ['context', { context: 'ZOVA_LOGOUT' }],
      ['user', { userId: '' }],
      ['csid', { csid: service.getCSID() }],
    ]);
  });

  it('makes no session id when the collector does not start', async () => {
    initialize.mockRejectedValue(new Error('off'));
    await service.initializeCollectorPlugin();
    expect(service.getCSID()).toBeNull();
  });
});
