import { Component } from '@angular/core';
import { ProgressBarPage } from '@ui/progress-bar/progress-bar.page';

@Component({
  selector: 'qno-progress-bar-section',
  imports: [ProgressBarPage],
  styles: ':host { display: grid; gap: 12px; margin-inline: -16px; }',
  template: `
    <qno-progress-bar exchangeRate="3.712" [durationTime]="5" [currentDate]="now" />
    <qno-progress-bar exchangeRate="3.712" [durationTime]="1" [currentDate]="now" />
  `,
})
export default class ProgressBarSection {
  protected readonly now = new Date();
}
