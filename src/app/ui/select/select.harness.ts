import type { ComponentFixture } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { SelectComponent } from './select.component';

/** For tests: finds a `qno-select` by its label or by the title of its sheet. */
export class SelectHarness {
  private readonly field: SelectComponent;
  private readonly box: HTMLButtonElement;

  constructor(page: ComponentFixture<unknown>, name: string) {
    const boxOf = (element: HTMLElement) => element.querySelector<HTMLButtonElement>('[role=combobox]');
    const found = page.debugElement.queryAll(By.directive(SelectComponent)).find(({ nativeElement }) => {
      const box = boxOf(nativeElement);
      return [box?.labels[0]?.textContent, box?.ariaLabel].some((text) => text?.includes(name));
    });
    const box = boxOf(found?.nativeElement);
    if (!found || !box) throw new Error(`No picker "${name}"`);
    this.field = found.componentInstance;
    this.box = box;
  }

  get text(): string {
    return this.box.querySelector('.text')?.textContent.trim() ?? '';
  }

  get disabled(): boolean {
    return this.box.disabled;
  }

  /** The texts of the options. */
  get options(): string[] {
    return this.field.options().map(({ label }) => label);
  }

  /** Chooses an option without opening the sheet, which doesn't work in unit tests. */
  choose(...labels: string[]): void {
    const options = this.field.options().filter(({ label }) => labels.includes(label));
    const [first] = options;
    if (!first) throw new Error(`No option "${labels.join()}"`);
    this.field.selectOption(this.field.type() === 'check' ? options : first);
  }
}
