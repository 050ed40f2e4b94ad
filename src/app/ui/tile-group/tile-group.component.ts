import { Component, input, output } from '@angular/core';

/** A tile, with one picture while it is chosen and another while it isn't. */
export interface Tile {
  readonly code: string;
  readonly title: string;
  readonly imageOn: string;
  readonly imageOff: string;
}

/** Tiles side by side to choose from, such as the kinds of transfer. */
@Component({
  selector: 'qno-tile-group',
  template: `
    @for (tile of tiles(); track tile.code) {
      @let chosen = tile.code === value();
      <button
        type="button"
        class="card"
        [class.chosen]="chosen"
        [attr.aria-pressed]="chosen"
        (click)="choose.emit(tile)"
      >
        <img [src]="chosen ? tile.imageOn : tile.imageOff" alt="" />
        {{ tile.title }}
      </button>
    }
  `,
  styleUrl: './tile-group.component.css',
  host: { role: 'group' },
})
export class TileGroupComponent<Option extends Tile> {
  readonly tiles = input.required<readonly Option[]>();
  /** Code of the chosen tile. */
  readonly value = input<string>();
  readonly choose = output<Option>();
}
