import { inject, Injectable, Injector } from '@angular/core';
import type { OverlayEventDetail } from '@ionic/core/components';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { cleanHtml } from '@shared/helpers/clean-html';
import { escapeHtml } from '@shared/helpers/fill-text';
import { AlertType, type DialogAnswer, type MessageEntry, type ToastRecord } from '@shared/texts/alert.types';
import { SERVICE_ERROR } from '@shared/texts/message-error-record.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { LoadingService } from './loading.service';
import { placeNotices } from './place-notices';

const PICTURES: Partial<Record<AlertType, string>> = {
  success: './assets/icon/success.svg',
  warning: './assets/icon/warning.svg',
  alert: './assets/icon/alert-yellow.svg',
  delete: './assets/icon/transh-bin-circle.svg',
  proceso: './assets/icon/process.svg',
  info: './assets/images/company.svg',
};

/** Ionic closes a dialog with a field with priority 100. */
const BACK_PRIORITY = 99;

interface FieldValues {
  readonly values?: { readonly emailUser: string };
}

/** Shows dialogs and short notices. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly injector = inject(Injector);
  private readonly loading = inject(LoadingService);
  private readonly browser = inject(PhoneBrowserService);
  private readonly backButton = inject(PhoneBackButtonService);
  private activeAlerts: HTMLIonAlertElement[] = [];
  private readonly openNotices = new Map<string, Promise<OverlayEventDetail<FieldValues>>>();
  private shown = 0;

  /** Loads the code of the dialogs. It is not part of the first page, which would take longer to appear. */
  async preload(): Promise<void> {
    await Promise.all([this.alerts(), this.toasts()]);
  }

  /**
   * Shows a dialog and answers when the user closes it. When the app itself closes the dialog, there is never an
   * answer, so that no flow continues without a tap. Clear busy flags before the call, not after it.
   *
   * The phone's back button does nothing unless `back` is given: otherwise it would change the page below, or open the
   * same dialog again.
   */
  async dialogShow(alert: MessageEntry, alertSave = true, back = (): void => undefined): Promise<DialogAnswer> {
    const releaseBackButton = this.backButton.register(BACK_PRIORITY, back);
    const { role, data } = await this.askOnce(alert, alertSave).finally(releaseBackButton);
    if (role === 'backdrop') return { role };
    if (role === 'secondary') return { role, data: true };
    if (role === 'primary') return { role, data: answersFields(alert) ? data?.values : true };
    return new Promise<never>(() => undefined);
  }

  /** Shows a dialog with the picture of a warning, unless the message names another one. */
  warn(message: MessageEntry): Promise<DialogAnswer> {
    return this.dialogShow({ type: AlertType.warning, ...message });
  }

  /** For a tap that needs code which did not arrive. Only in a browser: the app on a phone has all of it. */
  tellLostCode(): Promise<DialogAnswer> {
    return this.warn(navigator.onLine ? SERVICE_ERROR : MESSAGE_SESSION.noNetwork);
  }

  /** Answers once the notice is shown. */
  async toastShow({ message, type, duration = 5000 }: ToastRecord): Promise<void> {
    const success = type === AlertType.success;
    const toasts = await this.toasts();
    const toast = await toasts.create({
      message: cleanHtml(message),
      icon: success ? './assets/icon/lineal_check.svg' : './assets/icon/info-error.svg',
      cssClass: ['toast', success ? 'success' : 'warning'],
      duration,
    });
    placeNotices();
    await toast.present();
  }

  /** Closes the dialogs that were opened with `alertSave`, one after the other. */
  async dismissAllAlerts(): Promise<void> {
    for (const dialog of [...this.activeAlerts]) await dialog.dismiss();
  }

  /** Two requests may fail together for the same reason. They show one dialog, which answers both. */
  private async askOnce(alert: MessageEntry, alertSave: boolean): Promise<OverlayEventDetail<FieldValues>> {
    await this.loading.dismiss();
    if (alert.buttonSecondShow || alert.containInput) return this.ask(alert, alertSave);
    const text = `${alert.title ?? ''} ${alert.message ?? ''}`;
    const open = this.openNotices.get(text);
    if (open) return open;
    const answer = this.ask(alert, alertSave).finally(() => this.openNotices.delete(text));
    this.openNotices.set(text, answer);
    return answer;
  }

  private async ask(alert: MessageEntry, alertSave: boolean): Promise<OverlayEventDetail<FieldValues>> {
    const dialog = await this.build(withWords(alert));
    const closed = dialog.onDidDismiss<FieldValues>();
    await dialog.present();
    if (alertSave) this.activeAlerts.push(dialog);
    const answer = await closed;
    this.activeAlerts = this.activeAlerts.filter((open) => open !== dialog);
    return answer;
  }

  private async alerts() {
    const { AlertController } = await import('@ionic/angular/alert-controller');
    return this.injector.get(AlertController);
  }

  private async toasts() {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    return this.injector.get(ToastController);
  }

  private async build(alert: MessageEntry): Promise<HTMLIonAlertElement> {
    const titleId = `dialog-title-${++this.shown}`;
    const alerts = await this.alerts();
    const dialog = await alerts.create({
      message: this.content(alert, titleId),
      cssClass: ['alert', ...(alert.css?.split(' ') ?? [])],
      backdropDismiss: alert.containInput ?? false,
      inputs: alert.containInput ? [emailField(alert.valueInput, titleId)] : [],
      buttons: [
        {
          id: '1',
          text: alert.buttonFirstLabel ?? 'Entendido',
          role: 'primary',
          cssClass: ['primary', alert.buttonFirstIconPos ?? 'left', alert.buttonFirstIconClass ?? ''],
          handler: () => {
            if (alert.valueUrlButton) this.browser.openOutside(alert.valueUrlButton);
          },
        },
        ...(alert.buttonSecondShow
          ? [{ id: '2', text: alert.buttonSecondLabel ?? 'Ahora no', role: 'secondary', cssClass: 'secondary' }]
          : []),
      ],
      htmlAttributes: alert.title ? { 'aria-labelledby': titleId } : {},
    });
    dialog.style.setProperty('--dialog-picture', `${alert.iconSize ?? 48}px`);
    for (const picture of dialog.querySelectorAll('ion-icon')) picture.ariaHidden = 'true';
    dialog.addEventListener('click', (tap) => this.openLink(tap));
    return dialog;
  }

  private content({ type, customIcon, title, message, trackingId }: MessageEntry, titleId: string) {
    const picture = type && (type === AlertType.custom ? customIcon : PICTURES[type]);
    return [
      picture && `<ion-icon class="dialog-picture ${type}" src="${escapeHtml(picture)}"></ion-icon>`,
      title && `<h3 id="${titleId}">${cleanHtml(title)}</h3>`,
      message && `<div class="dialog-text">${cleanHtml(message)}</div>`,
      trackingId && `<p class="dialog-id">ID: ${escapeHtml(trackingId)}</p>`,
    ]
      .filter(Boolean)
      .join('');
  }

  /** Ionic removes `target` from links, so a web page would replace the app. */
  private openLink(tap: Event): void {
    const link = (tap.target as Element).closest('a');
    if (!link?.protocol.startsWith('http')) return;
    tap.preventDefault();
    this.browser.openOutside(link.href);
  }
}

const emailField = (value = '', titleId: string) => ({
  name: 'emailUser',
  id: 'emailId',
  type: 'email' as const,
  cssClass: 'primary',
  value,
  attributes: { 'aria-labelledby': titleId },
});

/** The dialog for the end of a session answers like one with a field, although it has none. */
const answersFields = ({ containInput, title }: MessageEntry) => containInput || title === 'Sesión expirada';

/** Two error records have no text: sign-in shows other dialogs for their codes. */
function withWords(alert: MessageEntry): MessageEntry {
  if (alert.title === '{title}') {
    const { title, message } = MESSAGE_SESSION.twoFactorLocked;
    return { ...alert, title, message };
  }
  return alert.title === alert.code ? { ...alert, title: undefined } : alert;
}
