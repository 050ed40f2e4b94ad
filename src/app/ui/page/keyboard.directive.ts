import { Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PhoneKeyboardService } from '@phone/phone-keyboard.service';

/**
 * Removes style classes while the phone's keyboard is open, for example those of a fixed footer that covers the form.
 */
@Directive({ selector: '[qnoKeyboard]' })
export class KeyboardDirective {
  /** Class names, separated by blanks. */
  readonly classes = input('', { alias: 'qnoKeyboard' });

  constructor() {
    const { classList } = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(PhoneKeyboardService)
      .shown.pipe(takeUntilDestroyed())
      .subscribe((shown) => {
        const names = this.classes().split(' ').filter(Boolean);
        if (shown) classList.remove(...names);
        else classList.add(...names);
      });
  }
}
