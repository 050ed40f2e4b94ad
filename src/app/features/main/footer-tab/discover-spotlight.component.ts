import { afterNextRender, Component, DestroyRef, type ElementRef, inject, output, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

const SHOWN_MS = 8000;

/** Points to the new tab, once. A tap anywhere on the screen closes it. */
@Component({
  selector: 'qno-discover-spotlight',
  imports: [IonIcon],
  template: `
    <button #cover type="button" class="shown" (click)="closed.emit()">
      <span class="bubble">
        <b>¡Nuevo!</b> Ahora puedes descubrir productos y beneficios especialmente para tu empresa.
      </span>
      <span class="tab" aria-hidden="true">
        <ion-icon src="assets/icon/business-growth.svg" />
        +Negocio
      </span>
    </button>
  `,
  styleUrl: './discover-spotlight.component.css',
})
export class DiscoverSpotlightComponent {
  readonly closed = output();
  private readonly cover = viewChild.required<ElementRef<HTMLButtonElement>>('cover');

  constructor() {
    const timer = setTimeout(() => this.closed.emit(), SHOWN_MS);
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));
    afterNextRender(() => this.cover().nativeElement.focus());
  }
}
