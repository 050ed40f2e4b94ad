/** For tests: finds a button by its label. */
export class ButtonHarness {
  private readonly button: HTMLButtonElement;

  constructor(page: HTMLElement, label: string) {
    const buttons = page.querySelectorAll<HTMLButtonElement>('button');
    const found = [...buttons].find((button) => button.textContent.trim() === label);
    if (!found) throw new Error(`No button "${label}"`);
    this.button = found;
  }

  get disabled(): boolean {
    return this.button.disabled;
  }

  tap(): void {
    this.button.click();
  }
}
