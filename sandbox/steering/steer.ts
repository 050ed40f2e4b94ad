import { WORLD_COOKIE, type Fault, type ReceivedRequest } from '../rules/world.ts';
import type { Orders } from './steering.ts';

type HowItFails = Omit<Fault, 'path'>;

/** Lets a test control its own bank. `world` is the value of the cookie `sandbox-world` in the test's browser. */
export class Steer {
  private readonly url: string;
  private readonly world: string;

  constructor(url: string, world = '') {
    this.url = url;
    this.world = world;
  }

  reset(): Promise<unknown> {
    return this.send('POST', 'reset');
  }

  order(orders: Orders): Promise<unknown> {
    return this.send('POST', 'orders', orders);
  }

  /** Changes the next call of a path such as "/product/api/product". */
  nextCall(path: string, fault: HowItFails): Promise<unknown> {
    return this.order({ fault: { path, ...fault } });
  }

  /** All requests so far, or those of a path, oldest first. */
  async received(path?: string): Promise<ReceivedRequest[]> {
    const all = (await (await this.send('GET', 'received')).json()) as ReceivedRequest[];
    return all.filter((request) => !path || request.path === path);
  }

  private async send(method: string, path: string, body?: object): Promise<Response> {
    const answer = await fetch(`${this.url}/sandbox/${path}`, {
      method,
      headers: { cookie: `${WORLD_COOKIE}=${this.world}` },
      ...(body && { body: JSON.stringify(body) }),
    });
    if (!answer.ok) throw new Error(await answer.text());
    return answer;
  }
}
