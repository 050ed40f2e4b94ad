import { afterNextRender, Component, ElementRef, inject, input, linkedSignal, viewChild } from '@angular/core';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { ModalController } from '@ionic/angular/modal-controller';
import { speakSpanish } from './spanish-calendar';

/** The calendar of a date field. It closes with the confirmed date. */
@Component({
  selector: 'qno-calendar-modal',
  imports: [IonDatetime],
  template: `
    <ion-datetime
      #calendar
      presentation="date"
      size="cover"
      locale="es-PE"
      [firstDayOfWeek]="1"
      [min]="minDate()"
      [max]="maxDate()"
      [value]="value()"
      (ionChange)="picked.set($any($event).detail.value)"
    />
    <div class="actions">
      <button type="button" (click)="close()">{{ cancelText() }}</button>
      <button type="button" class="done" [disabled]="!picked()" (click)="close(picked())">{{ doneText() }}</button>
    </div>
  `,
  styleUrl: './calendar-modal.component.css',
})
export class CalendarModalComponent {
  private readonly sheets = inject(ModalController);

  readonly value = input<string>();
  readonly minDate = input<string>();
  readonly maxDate = input<string>();
  readonly doneText = input('');
  readonly cancelText = input('');

  protected readonly picked = linkedSignal(() => this.value());

  private readonly calendar = viewChild.required('calendar', { read: ElementRef<HTMLElement> });

  constructor() {
    afterNextRender(() => speakSpanish(this.calendar().nativeElement));
  }

  protected close(date?: string): void {
    void this.sheets.dismiss(date);
  }
}
