import { inject, Injectable } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ToastController } from '@ionic/angular/toast-controller';
import type { DialogAnswer, DialogRecord, ToastRecord } from './alert.types';
import { LoadingService } from './loading.service';

/** The one way in which the app shows a dialog or a short notice. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly alerts = inject(AlertController);
  private readonly toasts = inject(ToastController);
  private readonly loading = inject(LoadingService);
  private activeAlerts: HTMLIonAlertElement[] = [];

  /**
   * Shows a dialog and answers when the user closes it. One that the app closed itself never answers, so
   * that no flow goes on without a tap: clear busy flags before the call, not after it.
   */
  async dialogShow(alert: DialogRecord, alertSave = true): Promise<DialogAnswer> {
    await this.loading.dismiss();
    const dialog = await this.alerts.create({
      message: `${alert.title ?? ''}<br>${alert.message ?? ''}`,
      backdropDismiss: alert.containInput ?? false,
      buttons: [{ text: alert.buttonFirstLabel ?? 'Entendido', role: 'primary' }],
    });
    const closed = dialog.onDidDismiss();
    await dialog.present();
    if (alertSave) this.activeAlerts.push(dialog);
    const { role } = await closed;
    if (role === 'primary' || role === 'secondary' || role === 'backdrop') return { role, data: true };
    return new Promise<never>(() => undefined);
  }

  /** Answers once the toast is on screen. */
  async toastShow(toast: ToastRecord): Promise<void> {
    const notice = await this.toasts.create({ message: toast.message, duration: toast.duration ?? 5000 });
    await notice.present();
  }

  /** Closes the dialogs that were shown with `alertSave`, one after the other. */
  async dismissAllAlerts(): Promise<void> {
    for (const dialog of this.activeAlerts) await dialog.dismiss();
    this.activeAlerts = [];
  }
}
