import { Component, computed, ElementRef, inject, input, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { lastValueFrom } from 'rxjs';
import { type AccountStatement, AccountStatementEmailRequest } from '@bank/product/account-statement-email-request';
import { ProductService } from '@bank/product/product.service';
import { FormHelper } from '@shared/helpers/form.helper';
import { AlertType } from '@shared/texts/alert.types';
import { ButtonComponent } from '@ui/button/button.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { InputComponent } from '@ui/input/input.component';
import { DayPipe } from '@ui/pipes/day.pipe';

const STEP = { month: 1, email: 2 } as const;

/** Lets the user get account statements by e-mail. The first step is the months, the second the address. */
@Component({
  selector: 'qno-send-account-statement-modal',
  imports: [ButtonComponent, CheckboxComponent, DayPipe, InputComponent, IonContent, IonIcon, ReactiveFormsModule],
  templateUrl: './send-account-statement-modal.component.html',
  styleUrls: ['../../../operations/bottom-sheet/bottom-sheet.css', './send-account-statement-modal.component.css'],
})
export class SendAccountStatementModalComponent {
  private readonly productService = inject(ProductService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly accountId = input('');
  readonly accountStatement = input<readonly AccountStatement[]>([]);
  /** Heights of the two steps, as fractions of the window height. */
  readonly initialBreakpoint = input(0);
  readonly emailBreakpoint = input(0);

  protected readonly step = STEP;
  protected readonly selectedStep = signal<number>(STEP.month);
  private lastMove = Promise.resolve();
  protected readonly showSelectAll = computed(() => this.accountStatement().length > 2);
  /** The selected periods. If there is only one, it starts selected. */
  protected readonly selected = linkedSignal<ReadonlySet<string>>(() => {
    const [only, ...others] = this.accountStatement();
    return new Set(only && !others.length ? [only.period] : []);
  });
  private readonly selectedStatements = computed(() =>
    this.accountStatement().filter(({ period }) => this.selected().has(period)),
  );
  protected readonly checkSelectMonth = computed(
    () => this.selectedStatements().length === this.accountStatement().length,
  );

  protected readonly email = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, FormHelper.emailValidator()],
  });
  protected readonly status = toSignal(this.email.statusChanges, { initialValue: this.email.status });

  protected changeStep(step: number): void {
    this.selectedStep.set(step);
    this.lastMove = this.lastMove.then(() => this.fitHeight());
  }

  /** A sheet that still moves ignores a step back to the height that it is leaving. So it has to stop first. */
  private async fitHeight(): Promise<void> {
    const isMonth = this.selectedStep() === STEP.month;
    await this.sheet?.setCurrentBreakpoint(isMonth ? this.initialBreakpoint() : this.emailBreakpoint());
  }

  protected selectMonth(period: string): void {
    const selected = new Set(this.selected());
    if (!selected.delete(period)) selected.add(period);
    this.selected.set(selected);
  }

  protected selectEveryMonth(all: boolean): void {
    this.selected.set(new Set(all ? this.accountStatement().map(({ period }) => period) : []));
  }

  protected async sendEmail(): Promise<void> {
    void this.loading.show();
    const request = AccountStatementEmailRequest.createFormObject({
      email: this.email.value,
      accountStatements: this.selectedStatements(),
    });
    const sent = lastValueFrom(this.productService.sendStatementEmail(this.accountId(), request)).then(
      () => true,
      () => false,
    );
    // When the user leaves the page, the overlay goes with the sheet. A late answer would remove that of another page.
    await Promise.race([sent, this.sheet?.onWillDismiss()]);
    await this.loading.dismiss();
    void this.sheet?.dismiss();
    await this.alertService.toastShow(
      (await sent)
        ? { type: AlertType.success, message: 'Envío de estado de cuenta exitoso.' }
        : {
            type: AlertType.warning,
            message: '¡Ups! No pudimos compartir tu estado de cuenta, intenta nuevamente en un momento.',
          },
    );
  }

  private get sheet(): HTMLIonModalElement | null {
    return this.host.closest('ion-modal');
  }
}
