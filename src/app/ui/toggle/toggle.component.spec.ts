/*
 * Checks that the drawn switch, and not just the form's value, goes back when the page rejects a
 * change while handling it.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ToggleComponent } from './toggle.component';

@Component({
  imports: [ReactiveFormsModule, ToggleComponent],
  template: '<qno-toggle [formControl]="alert" (qnoChange)="alert.setValue(false)">Alertas</qno-toggle>',
})
class AlertPage {
  readonly alert = new FormControl(false);
}

it('shows the value of the form when the page undoes the change', () => {
  const fixture = TestBed.createComponent(AlertPage);
  fixture.detectChanges();
  const toggle = fixture.nativeElement.querySelector('input') as HTMLInputElement;

  // The browser checks the box first. The handler then sets the control to false within the same
  // click.
  toggle.click();
  fixture.detectChanges();

  expect(toggle.checked).toBe(false);
});
