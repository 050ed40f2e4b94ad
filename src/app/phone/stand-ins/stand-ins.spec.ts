import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { Digipass } from '../digipass';
import { PhoneAppService } from '../phone-app.service';
import { STAND_INS } from './stand-ins.token';

interface Sandbox {
  readonly settings: Record<string, string | undefined>;
  readonly calls: readonly unknown[];
  emit(name: string, detail?: unknown): void;
}
const sandbox = () => (globalThis as unknown as { quenoraSandbox: Sandbox }).quenoraSandbox;

describe('the simulated phone', () => {
  it('is the digital token of the user who registered it, until they remove it', async () => {
    const token = TestBed.inject(Digipass);
    const check = async (user?: string): Promise<unknown> => {
      const text = user ? token.checkRegistryWithUser('s', 'n', user) : token.checkRegistry('s', 'n');
      const { status, body } = JSON.parse(await firstValueFrom(text)) as { status: string; body: string };
      return [status, body];
    };
    expect(await check()).toEqual(['error', '']);

    const register = (code: string) => firstValueFrom(token.register('salt', 'n', 'vector', 'serial', code, 'ana'));
    expect(JSON.parse(await register('999999000000000000001'))).toMatchObject({ status: 'error' });
    expect(await check()).toEqual(['error', '']);
    await register('123456000000000000001');
    expect(JSON.stringify(sandbox().calls)).not.toMatch(/salt|vector/);
    expect(await check()).toEqual(['success', 'enabled']);
    expect(await check('ana')).toEqual(['success', 'enabled']);
    expect(await check('luis')).toEqual(['error', '']);
    expect(JSON.parse(await firstValueFrom(token.generateOTP('s', 'n')))).toMatchObject({ body: '123456' });

    await firstValueFrom(token.unregister('s', 'n'));
    expect(await check('ana')).toEqual(['error', '']);
  });

  it('tells the app when it goes to the background, and which link opened it', async () => {
    const app = TestBed.inject(PhoneAppService);
    const seen: unknown[] = [];
    const stop = await app.onActiveChange((isActive) => seen.push(isActive));
    await app.onUrlOpen((url) => seen.push(url));
    sandbox().emit('app-state', { isActive: false });
    stop();
    sandbox().emit('app-state', { isActive: true });
    sandbox().emit('app-url-open', { url: 'https://quenora.example/login/7' });
    expect(seen).toEqual([false, 'https://quenora.example/login/7']);
  });

  it('leaves a browser without a token when no phone is simulated', async () => {
    TestBed.overrideProvider(STAND_INS, { useValue: {} });
    await expect(firstValueFrom(TestBed.inject(Digipass).checkRegistry('s', 'n'))).rejects.toThrow();
  });
});
