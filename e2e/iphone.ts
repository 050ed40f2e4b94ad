import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { Builder, type WebDriver, type WebElement } from 'selenium-webdriver';

const WAIT_MS = 20_000;
const POLL_MS = 50;

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  return port;
}

/** The app on WebKit, the engine of all iPhones. */
export class Iphone {
  private readonly closing: (() => unknown)[] = [];
  private driver!: WebDriver;

  /** `paths`: WebKit's driver, and the screen that its browser needs. */
  async open(paths: { driver: string; screen: string }, address: string): Promise<void> {
    // It writes the number of its display when it is ready.
    const screen = spawn(paths.screen, ['-displayfd', '1'], { stdio: ['ignore', 'pipe', 'ignore'] });
    this.closing.unshift(() => screen.kill());
    const [display] = await once(screen.stdout, 'data');

    const port = await freePort();
    const service = spawn(paths.driver, [`--port=${port}`], {
      env: {
        ...process.env,
        DISPLAY: `:${String(display).trim()}`,
        // The browser can't start its sandbox as root.
        ...(process.getuid?.() === 0 && { WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1' }),
      },
      stdio: 'ignore',
    });
    this.closing.unshift(() => service.kill());
    const answers = () => fetch(`http://127.0.0.1:${port}/status`).then(({ ok }) => ok);
    for (let tries = 0; !(await answers().catch(() => false)); tries++) {
      if (tries * POLL_MS > WAIT_MS) throw new Error("WebKit's driver doesn't answer.");
      await setTimeout(POLL_MS);
    }
    const browser = new Builder().usingServer(`http://127.0.0.1:${port}`);
    this.driver = await browser.withCapabilities({ browserName: 'MiniBrowser' }).build();
    this.closing.unshift(() => this.driver.quit());

    await this.driver.manage().window().setRect({ width: 390, height: 844 });
    // The storage can be written before the app starts: any file of the address opens it.
    await this.driver.get(`${address}/favicon.svg`);
    await this.driver.executeScript(() => {
      localStorage.setItem('quenora:check_first_login', '{"version":"4.0.1","firstLogin":false}');
      localStorage.setItem('quenora:validatePopover', 'true');
    });
    await this.driver.get(address);
  }

  async goTo(address: string): Promise<void> {
    await this.driver.get(address);
  }

  async close(): Promise<void> {
    for (const close of this.closing) await close();
  }

  /** The newest shown element that matches, as soon as there is one. */
  async find(css: string, text = ''): Promise<WebElement> {
    const newest = (selector: string, part: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)].findLast(
        (element) => element.checkVisibility({ contentVisibilityAuto: true }) && element.innerText.includes(part),
      );
    const found = () => this.driver.executeScript<WebElement>(newest, css, text);
    return this.driver.wait(found, WAIT_MS, `Not shown: ${css} ${text}`, POLL_MS);
  }

  /** Taps a button once it is at the same place twice in a row: in a sheet that still slides in, the tap would miss. */
  async tap(name: string, css = 'button:not(:disabled)'): Promise<void> {
    let before = '';
    await this.untilDone(`Tap ${name}`, async () => {
      const button = await this.find(css, name);
      const place = JSON.stringify(await button.getRect());
      const isStill = place === before;
      before = place;
      if (isStill) await button.click();
      return isStill;
    });
  }

  /** Taps into a field, at its left end, and types. */
  async type(placeholder: string, keys: string, tap: 'click' | 'doubleClick' = 'click'): Promise<void> {
    await this.untilDone(`Tap into ${placeholder}`, async () => {
      const box = await this.find(`input[placeholder="${placeholder}"]`);
      const left = { origin: box, x: Math.ceil(2 - (await box.getRect()).width / 2), y: 0 };
      await this.driver.actions().move(left)[tap]().perform();
      return this.driver.executeScript((field: Element) => document.activeElement === field, box);
    });
    await this.driver.actions().sendKeys(keys).perform();
  }

  /** Tries again while a page slides in, or a dialog closes. */
  private async untilDone(act: string, attempt: () => Promise<boolean>): Promise<void> {
    await this.driver.wait(() => attempt().catch(() => false), WAIT_MS, `Not possible: ${act}`, POLL_MS);
  }
}
