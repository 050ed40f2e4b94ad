/** For tests: finds the options of a `qno-button-group` by their text. */
export class ButtonGroupHarness {
  constructor(private readonly page: HTMLElement) {}

  private get buttons(): HTMLButtonElement[] {
    return [...this.page.querySelectorAll<HTMLButtonElement>('qno-button-group button')];
  }

  get selected(): string | undefined {
    return this.buttons.find((button) => button.ariaPressed === 'true')?.textContent.trim();
  }

  choose(label: string): void {
    const found = this.buttons.find((button) => button.textContent.includes(label));
    if (!found) throw new Error(`No option "${label}"`);
    found.click();
  }
}
