import { Injectable, inject } from '@angular/core';
import { environment } from '@env';
import { STAND_INS } from './stand-ins/stand-ins.token';

interface Recaptcha {
  ready(listener: () => void): void;
  execute(siteKey: string, options: { readonly action: string }): PromiseLike<string>;
}

/** Proves to the bank that a person uses the app. The outside script is loaded at the first use. */
@Injectable({ providedIn: 'root' })
export class RecaptchaClient {
  private readonly standIn = inject(STAND_INS).recaptcha;
  private script?: Promise<void>;

  async execute(action: string): Promise<string> {
    if (this.standIn) return this.standIn(action);
    this.script ??= this.load();
    await this.script;
    const { grecaptcha } = globalThis as unknown as { readonly grecaptcha: Recaptcha };
    await new Promise<void>((resolve) => grecaptcha.ready(resolve));
    return grecaptcha.execute(environment.recaptcha, { action });
  }

  private load(): Promise<void> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.src = `https://www.google.com/recaptcha/api.js?render=${environment.recaptcha}`;
      script.onload = () => resolve();
      script.onerror = () => {
        this.script = undefined;
        script.remove();
        reject(new Error('reCAPTCHA cannot be reached'));
      };
      document.head.append(script);
    });
  }
}
