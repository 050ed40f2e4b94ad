/**
 * Texts that the phone hasn't taken, for example because it is full. What it still has of the same key is out of date, so
 * the app reads these first. They needn't outlive the app: a session doesn't either.
 */
export class UnstoredTexts {
  private readonly texts = new Map<string, string>();

  get(key: string): string | undefined {
    return this.texts.get(key);
  }

  /** Holds the text until the phone has taken it, and fails when it doesn't. */
  async hold(key: string, text: string, store: () => unknown): Promise<void> {
    this.texts.set(key, text);
    await store();
    if (this.texts.get(key) === text) this.texts.delete(key);
  }

  forget(key: string): void {
    this.texts.delete(key);
  }

  forgetAll(): void {
    this.texts.clear();
  }
}
