import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';

@Component({
  selector: 'qno-button-group-section',
  imports: [ButtonGroupComponent, ButtonGroupItemComponent, ReactiveFormsModule],
  styles: ':host { display: grid; gap: 12px; }',
  template: `
    <qno-button-group [formControl]="currency" aria-label="Moneda">
      <qno-button-group-item value="PEN" label="Soles" />
      <qno-button-group-item value="USD" label="Dólares" />
    </qno-button-group>
    <qno-button-group [formControl]="send" widthButton="w-2/6" alignButton="center" aria-label="Tipo de envío">
      <qno-button-group-item value="CCEI" label="Inmediata" />
      <qno-button-group-item value="CCE" label="Diferida" />
      <qno-button-group-item value="BCR" label="BCR" disabled />
    </qno-button-group>
    <qno-button-group [formControl]="charges" heightButton="min-h-[60px]" aria-label="Comisiones">
      <qno-button-group-item value="OUR" label="Tu empresa" labelAcronym="(OUR)" iconSrc="assets/icon/business.svg" />
      <qno-button-group-item
        value="SHA"
        label="El beneficiario"
        labelAcronym="(SHA)"
        iconSrc="assets/icon/beneficiary.svg"
      />
    </qno-button-group>
  `,
})
export default class ButtonGroupSection {
  protected readonly currency = new FormControl('PEN');
  protected readonly send = new FormControl('CCE');
  protected readonly charges = new FormControl('');
}
