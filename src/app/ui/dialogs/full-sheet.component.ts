import { booleanAttribute, Component, ElementRef, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { HeaderComponent } from '../header/header.component';

/**
 * Frame of a sheet that fills the screen: the button to close it, and the content. A `qno-footer` goes after it.
 * `FullSheetService` opens such sheets.
 */
@Component({
  selector: 'qno-full-sheet',
  imports: [HeaderComponent, IonContent],
  template: `
    @if (shareable()) {
      <qno-header
        showActionLeft
        showActionRight
        iconRight="share"
        borderBottom
        [title]="heading()"
        (qnoActionLeft)="onClose()"
        (qnoActionRight)="shared.emit()"
      />
    } @else {
      <qno-header showActionRight (qnoActionRight)="onClose()" />
    }
    <ion-content [class.padded]="padded()">
      @if (heading() && !shareable()) {
        <h1>{{ heading() }}</h1>
      }
      <ng-content />
    </ion-content>
  `,
  styles: `
    /* The modal lays out the header and the content. */
    :host {
      display: contents;
    }

    h1 {
      padding-inline: var(--qno-edge);
    }

    .padded h1 {
      padding-inline: 0;
    }
  `,
})
export class FullSheetComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly heading = input('');
  /** Shows a button to share. The heading then stands beside it, and stays when the user scrolls. */
  readonly shareable = input(false, { transform: booleanAttribute });
  /** Leaves space around the content. Parts such as `qno-detail-section` have their own. */
  readonly padded = input(false, { transform: booleanAttribute });
  readonly shared = output();

  protected async onClose(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }
}
