import { Injectable, inject } from '@angular/core';
import { defer, map, type Observable, timeout } from 'rxjs';
import { PlatformService } from './platform.service';
import { shellPlugin } from './stand-ins/shell-plugin';
import type { DigipassPlugin, TokenAnswer } from './stand-ins/shell-plugins.model';
import { STAND_INS } from './stand-ins/stand-ins.token';

/** Pages wait for the plugin, which may never answer. */
const ANSWER_LIMIT_MS = 5000;

/**
 * Makes this phone the user's digital token. Each call gives the plugin's answer, a JSON text with `status` and `body`,
 * and fails when there is no plugin or no answer in time.
 */
@Injectable({ providedIn: 'root' })
export class Digipass {
  private readonly native = inject(PlatformService).native;
  private readonly standIn = inject(STAND_INS).digipass;

  register(
    salt: string,
    storageName: string,
    staticVector: string,
    serialNumber: string,
    activationCode: string,
    userId: string,
  ): Observable<string> {
    return this.ask((plugin) =>
      plugin.register({ salt, storageName, staticVector, serialNumber, activationCode, userId }),
    );
  }

  unregister(salt: string, storageName: string): Observable<string> {
    return this.ask((plugin) => plugin.unregister({ salt, storageName }));
  }

  checkRegistry(salt: string, storageName: string): Observable<string> {
    return this.ask((plugin) => plugin.checkRegistry({ salt, storageName }));
  }

  checkRegistryWithUser(salt: string, storageName: string, userId: string): Observable<string> {
    return this.ask((plugin) => plugin.checkRegistryWithUser({ salt, storageName, userId }));
  }

  generateOTP(salt: string, storageName: string): Observable<string> {
    return this.ask((plugin) => plugin.generateOTP({ salt, storageName }));
  }

  private ask(call: (plugin: DigipassPlugin) => Promise<TokenAnswer>): Observable<string> {
    return defer(async () => {
      const plugin = this.native ? (await shellPlugin<DigipassPlugin>('Digipass'))?.plugin : this.standIn;
      if (!plugin) throw new Error('This device cannot be a digital token');
      return call(plugin);
    }).pipe(
      timeout(ANSWER_LIMIT_MS),
      map(({ answer }) => answer),
    );
  }
}
