import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom, type Observable } from 'rxjs';
import { FormHelper } from '@shared/helpers/form.helper';
import type { FileTypeRecord } from '@shared/tables/file-type.constants';
import { AlertType } from '@shared/texts/alert.types';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckedLinesComponent } from '@ui/checked-lines/checked-lines.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { InputComponent } from '@ui/input/input.component';
import { ChipsComponent } from '../chips/chips.component';

export interface ReportOrder {
  readonly email: string;
  /** Code of the chosen file format. */
  readonly fileType: number;
}

interface Notice {
  readonly message: string;
}

/**
 * The content of the sheets for reports by e-mail: file format, address and active filters. Each list has its own sheet
 * with this content, which `ReportSheetService` opens:
 *
 *     <qno-report-sheet title="Compartir movimientos" [formats]="formats" [filters]="filters()" [order]="order"
 *       [success]="MESSAGE_TOAST.movementShareSuccess" [failure]="MESSAGE_TOAST.movementShareError" />
 *
 * A sheet sends one request, and closes after the answer. The notice is shown on whatever page the user is then.
 */
@Component({
  selector: 'qno-report-sheet',
  imports: [ButtonComponent, CheckedLinesComponent, ChipsComponent, InputComponent, IonContent, ReactiveFormsModule],
  templateUrl: './report-sheet.component.html',
  styleUrls: ['../../bottom-sheet/bottom-sheet.css', './report-sheet.component.css'],
})
export class ReportSheetComponent {
  private readonly alertService = inject(AlertService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly title = input.required<string>();
  /** At first, the first one is chosen. */
  readonly formats = input.required<readonly FileTypeRecord[]>();
  readonly filters = input.required<readonly string[]>();
  /** Sends the request. An empty answer counts as a failure. */
  readonly order = input.required<(report: ReportOrder) => Observable<unknown>>();
  readonly success = input.required<Notice>();
  readonly failure = input.required<Notice>();

  private readonly chosen = signal<number | undefined>(undefined);
  protected readonly fileType = computed(() => this.chosen() ?? this.formats()[0]?.value ?? 0);
  protected readonly email = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, FormHelper.emailValidator()],
  });
  private readonly status = toSignal(this.email.statusChanges, { initialValue: this.email.status });
  private readonly ordered = signal(false);
  protected readonly ready = computed(() => this.status() === 'VALID' && !this.ordered());

  protected choose(fileType: number): void {
    this.chosen.set(fileType);
  }

  protected async onSendEmail(): Promise<void> {
    if (!this.ready()) return;
    this.ordered.set(true);
    const report = this.order()({ email: this.email.value, fileType: this.fileType() });
    const taken = await firstValueFrom(report).catch(() => false);
    void this.host.closest('ion-modal')?.dismiss();
    const notice = taken
      ? { ...this.success(), type: AlertType.success }
      : { ...this.failure(), type: AlertType.warning };
    await this.alertService.toastShow(notice);
  }
}
