import { inject, Injectable } from '@angular/core';
import { PlatformService } from '../platform.service';
import { shellPlugin } from '../stand-ins/shell-plugin';
import type {
  CollectorConfiguration,
  CollectorNative,
  InputRecord,
  TouchRecord,
} from '../stand-ins/shell-plugins.model';
import { STAND_INS } from '../stand-ins/stand-ins.token';
import { CollectorPluginWeb } from './collector-plugin-web';

/** The plugin that collects the user's behaviour. Its calls fail in an installed app without it. */
@Injectable({ providedIn: 'root' })
export class CollectorPlugin implements CollectorNative {
  private readonly native = inject(PlatformService).native;
  private readonly browser = inject(STAND_INS).collector ?? new CollectorPluginWeb();

  initialize(service: { readonly baseUrl: string; readonly cid: string }): Promise<void> {
    return this.ask((plugin) => plugin.initialize(service));
  }

  /** Also begins to watch the page, as far as the plugin wants it. */
  async start(): Promise<CollectorConfiguration | undefined> {
    const configuration = await this.ask((plugin) => plugin.start());
    const ignoreFailure = (): void => undefined;
    if (configuration?.enableInput) {
      const { initializeInput } = await import('./input-collector');
      initializeInput({ listener: (input) => void this.sendInputEvents(input).catch(ignoreFailure) });
    }
    if (configuration?.enableTouch) {
      const { initializeTouch } = await import('./touch-collector');
      initializeTouch({
        listener: (touches) => touches.forEach((touch) => void this.sendTouchEvents(touch).catch(ignoreFailure)),
      });
    }
    return configuration;
  }

  setCsid(session: { readonly csid: string }): Promise<void> {
    return this.ask((plugin) => plugin.setCsid(session));
  }

  setUserId(user: { readonly userId: string }): Promise<void> {
    return this.ask((plugin) => plugin.setUserId(user));
  }

  sendContext(step: { readonly context: string }): Promise<void> {
    return this.ask((plugin) => plugin.sendContext(step));
  }

  sendTouchEvents(touch: TouchRecord): Promise<void> {
    return this.ask((plugin) => plugin.sendTouchEvents(touch));
  }

  sendInputEvents(input: InputRecord): Promise<void> {
    return this.ask((plugin) => plugin.sendInputEvents(input));
  }

  private async ask<T>(call: (plugin: CollectorNative) => Promise<T>): Promise<T> {
    const plugin = this.native ? (await shellPlugin<CollectorNative>('Collector'))?.plugin : this.browser;
    if (!plugin) throw new Error('This app has no collector');
    return call(plugin);
  }
}
