import { Component } from '@angular/core';
import { AccordionGroupComponent } from '@ui/accordion/accordion-group.component';
import { AccordionComponent } from '@ui/accordion/accordion.component';

@Component({
  selector: 'qno-accordion-section',
  imports: [AccordionComponent, AccordionGroupComponent],
  styles: ':host { display: block; padding: 12px; border-radius: 12px; background: var(--qno-card); }',
  template: `
    <qno-accordion-group value="insurance">
      <qno-accordion value="insurance" title="SEGUROS" subtitle="S/ 1,234,567.89">
        <p>Seguro de desgravamen</p>
        <p>Seguro multirriesgo</p>
      </qno-accordion>
      <qno-accordion
        value="interest"
        title="INTERESES"
        [subtitle]="{ value: 'S/ 20.27', class: 'text-primary-green-1' }"
      >
        <p>Interés compensatorio</p>
      </qno-accordion>
    </qno-accordion-group>
  `,
})
export default class AccordionSection {}
