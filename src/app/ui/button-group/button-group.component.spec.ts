import { Component, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ButtonGroupItemComponent } from './button-group-item.component';
import { ButtonGroupComponent } from './button-group.component';
import { ButtonGroupHarness } from './button-group.harness';

@Component({
  imports: [ButtonGroupComponent, ButtonGroupItemComponent, ReactiveFormsModule],
  template: `
    <qno-button-group [formControl]="currency" (qnoSelected)="selected.push($event)">
      <qno-button-group-item value="PEN" label="Soles" />
      <qno-button-group-item value="USD" label="Dólares" />
    </qno-button-group>
  `,
})
class AmountPage {
  readonly group = viewChild.required(ButtonGroupComponent);
  readonly currency = new FormControl('USD');
  readonly selected: unknown[] = [];
}

it('shows and reports the choice, and updates when the page asks for it', () => {
  const fixture = TestBed.createComponent(AmountPage);
  const page = fixture.componentInstance;
  const group = new ButtonGroupHarness(fixture.nativeElement);
  fixture.detectChanges();
  expect(group.selected).toBe('Dólares');

  group.choose('Soles');
  fixture.detectChanges();
  expect([group.selected, page.currency.value, page.selected]).toEqual(['Soles', 'PEN', ['PEN']]);

  page.currency.setValue('USD');
  fixture.detectChanges();
  expect(group.selected).toBe('Soles');
  page.group().buttonSelected();
  fixture.detectChanges();
  expect(group.selected).toBe('Dólares');
});
