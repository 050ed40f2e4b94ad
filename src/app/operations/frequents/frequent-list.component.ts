import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AlertType } from '@shared/texts/alert.types';
import { AlertService } from '@ui/dialogs/alert.service';

/** An operation that the company keeps under a name, as a list shows it. */
export interface FrequentRow<Frequent = unknown> {
  readonly id: string;
  readonly name: string;
  /** Account or code on the second line. */
  readonly number?: string;
  readonly frequent: Frequent;
}

/** Ways in which people and the bank write the 20 digits of an account at another bank. */
const CCI = /^(\d{3})-?(\d{3})-?(\d{12})-?(\d{2})$/;

/** Frequent operations: a tap begins one, and aside of each is its bin, which the star shows to who cannot slide. */
@Component({
  selector: 'qno-frequent-list',
  imports: [IonIcon],
  templateUrl: './frequent-list.component.html',
  styleUrl: './frequent-list.component.css',
})
export class FrequentListComponent<Frequent> {
  private readonly alertService = inject(AlertService);

  readonly rows = input.required<readonly FrequentRow<Frequent>[]>();
  /** Tells what goes when one is deleted. */
  readonly deletion = input.required<string>();
  readonly begin = output<Frequent>();
  /** Id of one that the user wants deleted. */
  readonly remove = output<string>();

  /** Grouped by space between the parts: copied, the number stays whole. */
  protected parts(number: string): readonly string[] {
    return CCI.exec(number)?.slice(1) ?? [number];
  }

  protected slide(row: HTMLElement): void {
    row.scrollTo({ left: row.scrollLeft ? 0 : row.scrollWidth, behavior: 'smooth' });
  }

  protected async confirmDeletion({ id }: FrequentRow<Frequent>): Promise<void> {
    const { role } = await this.alertService.dialogShow({
      type: AlertType.delete,
      title: '¿Deseas eliminar frecuente?',
      message: this.deletion(),
      buttonFirstLabel: 'Eliminar',
      buttonSecondShow: true,
      buttonSecondLabel: 'Ahora no',
    });
    if (role === 'primary') this.remove.emit(id);
  }
}
