import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent } from './checkbox.component';

@Component({
  imports: [CheckboxComponent, ReactiveFormsModule],
  template: `
    <qno-checkbox
      [formControl]="control"
      [activateClickEvent]="wholeRow()"
      (qnoChange)="flips.push($event); mostOne && control.setValue(false)"
      (click)="seen.push(control.value)"
    >
      <p>Seleccionar</p>
    </qno-checkbox>
  `,
})
class RowPage {
  readonly control = new FormControl(false);
  readonly wholeRow = signal(false);
  readonly flips: boolean[] = [];
  readonly seen: unknown[] = [];
  mostOne = false;
}

describe('check box', () => {
  function open() {
    const fixture = TestBed.createComponent(RowPage);
    fixture.detectChanges();
    const element = fixture.nativeElement as HTMLElement;
    const box = element.querySelector('input') as HTMLInputElement;
    const label = element.querySelector('p') as HTMLElement;
    return { fixture, page: fixture.componentInstance, box, label };
  }

  it('updates the form before the tap reaches the row around it', () => {
    const { page, box } = open();
    box.click();
    expect(page.seen).toEqual([true]);
    expect(page.flips).toEqual([true]);
  });

  it('reacts to a tap on its label only when the page wants that, and lets the page update the form', () => {
    const { fixture, page, box, label } = open();
    label.click();
    expect(page.flips).toEqual([]);

    page.wholeRow.set(true);
    fixture.detectChanges();
    label.click();
    fixture.detectChanges();
    expect([box.checked, page.flips, page.control.value]).toEqual([true, [true], false]);
  });

  it('shows the value of the form when the page undoes the tick', () => {
    const { fixture, page, box } = open();
    page.mostOne = true;
    box.click();
    fixture.detectChanges();
    expect(box.checked).toBe(false);
  });
});
