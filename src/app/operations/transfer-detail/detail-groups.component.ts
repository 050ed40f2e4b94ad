import { Component, input } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { OperationTrackComponent } from '../receipt/operation-track.component';

type Line = string | number;

export interface DetailLine {
  readonly label: string;
  /** Lines after the first one are grey. Without a value, the row says that it is free of charge. */
  readonly value?: Line | readonly Line[];
}

/** One part of a transfer's detail. Members with `false` are left out. */
export interface DetailGroup {
  readonly heading: string;
  readonly lines: readonly (DetailLine | { readonly note: string } | false | undefined)[];
  /** Shown before the lines. */
  readonly track?: { readonly tracker: OperationTracker | null; readonly requestNumber?: string | number };
}

/** The content of a transfer's detail sheets, before and after it is sent. */
@Component({
  selector: 'qno-detail-groups',
  imports: [
    CardMessageComponent,
    DetailRowComponent,
    DetailSectionComponent,
    FreeBadgeComponent,
    OperationTrackComponent,
  ],
  template: `
    @for (group of groups(); track group.heading) {
      <qno-detail-section [heading]="group.heading">
        @if (group.track; as track) {
          <qno-operation-track [tracker]="track.tracker" [requestNumber]="track.requestNumber" />
        }
        @for (line of group.lines; track $index) {
          @if (line) {
            @if ('note' in line) {
              <qno-card-message>{{ line.note }}</qno-card-message>
            } @else if (line.value === undefined) {
              <qno-detail-row [label]="line.label"><qno-free-badge /></qno-detail-row>
            } @else {
              <qno-detail-row [label]="line.label" [value]="line.value" />
            }
          }
        }
      </qno-detail-section>
    }
  `,
  styles: `
    qno-card-message {
      margin-block: 12px;
    }
  `,
})
export class DetailGroupsComponent {
  readonly groups = input.required<readonly DetailGroup[]>();
}
