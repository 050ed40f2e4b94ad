import { Component, inject } from '@angular/core';
import { AlertType, type MessageEntry, type ToastRecord } from '@shared/texts/alert.types';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';

const DIALOGS: readonly (MessageEntry & { readonly name: string })[] = [
  {
    name: 'Aviso con dos botones',
    type: AlertType.alert,
    title: 'Código inválido',
    message: 'El código ingresado no es correcto. Revísalo e inténtalo de nuevo.',
    trackingId: '7f2c91ab',
    buttonSecondShow: true,
  },
  { name: 'Éxito', type: AlertType.success, title: '¡Envío exitoso!', message: 'Enviamos el detalle a tu correo.' },
  {
    name: 'Eliminar',
    type: AlertType.delete,
    title: '¿Quieres eliminar esta operación frecuente de Inversiones y Servicios Generales del Altiplano?',
    buttonFirstLabel: 'Sí, eliminar',
    buttonSecondShow: true,
  },
  {
    name: 'Con correo',
    title: 'Enviar constancia',
    message: 'Ingresa el correo al que la enviaremos.',
    containInput: true,
    valueInput: 'rosa@textilesdelvalle.pe',
  },
];

@Component({
  selector: 'qno-alert-section',
  imports: [ButtonComponent],
  styles: ':host { display: grid; gap: 8px; }',
  template: `
    @for (dialog of dialogs; track dialog.name) {
      <qno-button [label]="dialog.name" fill="outline" (clicked)="alerts.dialogShow(dialog)" />
    }
    @for (toast of toasts; track toast.message) {
      <qno-button [label]="'Nota: ' + toast.type" fill="outline" (clicked)="alerts.toastShow(toast)" />
    }
    <qno-button label="Cargando" fill="outline" (clicked)="load()" />
  `,
})
export default class AlertSection {
  protected readonly alerts = inject(AlertService);
  private readonly loading = inject(LoadingService);
  protected readonly dialogs = DIALOGS;
  protected readonly toasts: readonly ToastRecord[] = [
    { message: 'Copiaste el número de cuenta', type: AlertType.success },
    { message: 'No pudimos enviar el estado de cuenta. Inténtalo en unos minutos.', type: AlertType.warning },
  ];

  protected async load(): Promise<void> {
    await this.loading.show();
    setTimeout(() => void this.loading.dismiss(), 2000);
  }
}
