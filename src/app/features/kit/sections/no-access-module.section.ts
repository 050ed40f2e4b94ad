import { Component } from '@angular/core';
import { NoAccessModuleComponent } from '@ui/no-access-module/no-access-module.component';

@Component({
  selector: 'qno-no-access-module-section',
  imports: [NoAccessModuleComponent],
  styles: ':host { display: block; min-height: 400px; }',
  template: '<qno-no-access-module showCardMessage />',
})
export default class NoAccessModuleSection {}
