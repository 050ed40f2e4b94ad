import { booleanAttribute, Component, DestroyRef, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { EButtonFill, EButtonType } from './button.types';

/** Long enough to ignore a quick second tap, which would send an order twice. */
const SECOND_TAP_MS = 1000;

/** The app's button. Listen to `clicked`: it ignores taps on a disabled button and quick second taps. */
@Component({
  selector: 'qno-button',
  imports: [IonIcon],
  template: `
    <button
      [type]="form() ? 'submit' : 'button'"
      [attr.form]="form()"
      [attr.data-fill]="fill()"
      [class.circle]="type() === 'circle'"
      [class.bordered]="bordered()"
      [class.icon-right]="iconPosition() === 'right'"
      [disabled]="disabled()"
      (click)="onClicked()"
    >
      @if (iconSrc(); as src) {
        <ion-icon [src]="src" aria-hidden="true" />
      }
      <span>{{ label() }}</span>
    </button>
  `,
  styleUrl: './button.component.css',
  host: { '[class.round]': "type() === 'circle'" },
})
export class ButtonComponent {
  readonly label = input('Button');
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly type = input<EButtonType>(EButtonType.default);
  readonly fill = input<EButtonFill>(EButtonFill.solid);
  /** Id of a form whose fields press this button with Enter. It then ignores the same as a tap. */
  readonly form = input<string>();
  readonly bordered = input(false, { transform: booleanAttribute });
  readonly iconSrc = input('');
  readonly iconPosition = input<'left' | 'right'>('left');
  readonly clicked = output();

  private isLoading = false;
  private release?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.release));
  }

  protected onClicked(): void {
    if (this.disabled() || this.isLoading) return;
    this.clicked.emit();
    this.updateState(true);
    this.release = setTimeout(() => this.updateState(), SECOND_TAP_MS);
  }

  updateState(loading = false): void {
    this.isLoading = loading;
  }
}
