import { afterRenderEffect, booleanAttribute, Component, ElementRef, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

export interface Chip<Value = string> {
  readonly value: Value;
  readonly text: string;
}

/**
 * A row of chips that scrolls sideways. Those to remove wrap, so that each cross is visible.
 *
 * To choose one: `<qno-chips label="Mes" [chips]="months" [chosen]="month().value" (choose)="listMonth($event)" />`. It
 * also reports a tap on the chosen chip. To remove filters: `<qno-chips removable label="Filtros aplicados"
 * [chips]="filters()" (remove)="removeFilter($event)" />`.
 */
@Component({
  selector: 'qno-chips',
  imports: [IonIcon],
  template: `
    <div class="chips">
      @for (chip of chips(); track chip.value) {
        @if (removable()) {
          <button type="button" [attr.aria-label]="'Quitar ' + chip.text" (click)="remove.emit(chip.value)">
            <span class="filter">{{ chip.text }} <ion-icon src="assets/icon/close.svg" aria-hidden="true" /></span>
          </button>
        } @else {
          <button type="button" [attr.aria-pressed]="chip.value === chosen()" (click)="choose.emit(chip.value)">
            <span>{{ chip.text }}</span>
          </button>
        }
      }
    </div>
  `,
  styleUrl: './chips.component.css',
  host: {
    role: 'group',
    '[attr.aria-label]': 'label()',
    '[class.wraps]': 'wraps()',
    '[class.removable]': 'removable()',
  },
})
export class ChipsComponent<Value = string> {
  /** What the chips are, for screen readers. */
  readonly label = input.required<string>();
  readonly chips = input.required<readonly Chip<Value>[]>();
  readonly chosen = input<Value>();
  readonly removable = input(false, { transform: booleanAttribute });
  /** Makes the chips smaller, so that all are visible. For a few chips only. */
  readonly wraps = input(false, { transform: booleanAttribute });
  readonly choose = output<Value>();
  readonly remove = output<Value>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      this.chosen();
      this.chips();
      const chosen = host.querySelector<HTMLElement>('[aria-pressed="true"]');
      // `scrollIntoView` would also scroll the page.
      if (chosen) host.scrollLeft = chosen.offsetLeft - (host.clientWidth - chosen.offsetWidth) / 2;
    });
  }
}
