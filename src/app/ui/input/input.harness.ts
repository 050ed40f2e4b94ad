const FIELD = 'qno-input, qno-select-input';

/**
 * Reaches a text box of a page under test, alone or joined to a picker, by the name that its user reads: label,
 * placeholder or `aria-label`.
 */
export class InputHarness {
  private readonly box: HTMLInputElement;

  constructor(page: HTMLElement, name: string) {
    const boxes = page.querySelectorAll<HTMLInputElement>(`:is(${FIELD}) input`);
    const names = (box: HTMLInputElement) => [box.labels?.[0]?.textContent, box.ariaLabel, box.placeholder];
    const found = [...boxes].find((box) => names(box).some((text) => text?.includes(name)));
    if (!found) throw new Error(`No field "${name}"`);
    this.box = found;
  }

  get value(): string {
    return this.box.value;
  }

  get error(): string {
    return this.box.closest(FIELD)?.querySelector('qno-field-error')?.textContent ?? '';
  }

  /** Types over what the field holds, then leaves it. */
  async fill(text: string): Promise<void> {
    this.box.focus();
    this.box.value = text;
    this.box.dispatchEvent(new Event('input'));
    this.box.blur();
    await Promise.resolve();
  }
}
