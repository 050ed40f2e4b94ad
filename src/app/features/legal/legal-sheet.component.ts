import { Component, input } from '@angular/core';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { LegalTextComponent } from './legal-text.component';
import type { LegalTextSection } from './legal-text.model';

/** Shows a legal text that fills the screen. */
@Component({
  selector: 'qno-legal-sheet',
  imports: [FullSheetComponent, LegalTextComponent],
  template: '<qno-full-sheet><qno-legal-text [sections]="sections()" /></qno-full-sheet>',
})
export class LegalSheetComponent {
  readonly sections = input.required<readonly LegalTextSection[]>();
}
