import { Component } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { SHIPPING_TYPE_DATA } from './shipping-type.constants';

/** Explains the ways to send money to another bank. Open it as a full-screen modal. */
@Component({
  selector: 'qno-shipping-type-modal',
  imports: [FullSheetComponent],
  template: `
    <qno-full-sheet padded>
      @for (part of shippingTypeData; track $index) {
        @if ('title' in part) {
          <h1>{{ part.title }}</h1>
        } @else {
          <h2>{{ part.subTitle }}</h2>
          <ul>
            @for (rule of part.list; track rule) {
              <li>{{ rule }}</li>
            }
          </ul>
        }
      }
    </qno-full-sheet>
  `,
  styles: `
    h1 {
      text-align: center;
    }

    h2 {
      margin: 24px 0 8px;
      font-size: var(--qno-paragraph-1);
      line-height: var(--qno-paragraph-1-line);
    }

    ul {
      display: grid;
      gap: 8px;
      padding-inline-start: 20px;
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    li::marker {
      color: var(--qno-green-text);
    }
  `,
})
export class ShippingTypeTinModalComponent {
  protected readonly shippingTypeData = SHIPPING_TYPE_DATA;
}
