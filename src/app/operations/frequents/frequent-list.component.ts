import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AlertType } from '@shared/texts/alert.types';
import { AccountNumberComponent } from '@ui/account-number/account-number.component';
import { AlertService } from '@ui/dialogs/alert.service';

export interface DeletionQuestion {
  readonly title: string;
  readonly message: string;
  readonly buttonFirstLabel: string;
  readonly buttonSecondLabel: string;
}

/** A saved operation, for the list. */
export interface FrequentRow<Frequent = unknown> {
  readonly id: string;
  readonly name: string;
  /** Account or code, on the second line. */
  readonly number?: string;
  readonly frequent: Frequent;
}

/** Frequent operations. A tap starts one. Swiping a row, or tapping its star, shows the button to delete it. */
@Component({
  selector: 'qno-frequent-list',
  imports: [AccountNumberComponent, IonIcon],
  templateUrl: './frequent-list.component.html',
  styleUrl: './frequent-list.component.css',
})
export class FrequentListComponent<Frequent> {
  private readonly alertService = inject(AlertService);

  readonly rows = input.required<readonly FrequentRow<Frequent>[]>();
  /** Texts of the question before one is deleted. */
  readonly messageDelete = input.required<DeletionQuestion>();
  readonly begin = output<Frequent>();
  /** Emits the id of an operation to delete. */
  readonly remove = output<string>();

  protected slide(row: HTMLElement): void {
    row.scrollTo({ left: row.scrollLeft ? 0 : row.scrollWidth, behavior: 'smooth' });
  }

  protected async confirmDeletion({ id }: FrequentRow<Frequent>): Promise<void> {
    const { role } = await this.alertService.dialogShow({
      ...this.messageDelete(),
      type: AlertType.delete,
      buttonSecondShow: true,
    });
    if (role === 'primary') this.remove.emit(id);
  }
}
