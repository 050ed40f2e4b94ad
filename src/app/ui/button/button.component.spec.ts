import { TestBed } from '@angular/core/testing';
import { ButtonComponent } from './button.component';
import { ButtonHarness } from './button.harness';

it('ignores a quick second tap', () => {
  vi.useFakeTimers();
  const fixture = TestBed.createComponent(ButtonComponent);
  const clicked = vi.fn();
  fixture.componentInstance.clicked.subscribe(clicked);
  fixture.componentRef.setInput('label', 'Confirmar');
  fixture.detectChanges();

  const button = new ButtonHarness(fixture.nativeElement, 'Confirmar');
  button.tap();
  vi.advanceTimersByTime(300);
  button.tap();
  expect(clicked).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(700);
  button.tap();
  expect(clicked).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
