import {
  ApplicationRef,
  type ComponentRef,
  createComponent,
  type EnvironmentInjector,
  type Injector,
  type Type,
} from '@angular/core';
import type { FrameworkDelegate } from '@ionic/core/components';

/**
 * Draws the component of one sheet. When that fails, nothing of the sheet is left. Ionic's own class would leave an
 * empty sheet, and Angular would fail on it at every later change of any page.
 */
export class SheetContent implements FrameworkDelegate {
  private view?: ComponentRef<unknown>;

  constructor(
    private readonly environmentInjector: EnvironmentInjector,
    private readonly elementInjector: Injector,
  ) {}

  async attachViewToDom(
    sheet: HTMLElement,
    component: Type<unknown>,
    props: Readonly<Record<string, unknown>> = {},
    cssClasses: readonly string[] = [],
  ): Promise<HTMLElement> {
    const { environmentInjector, elementInjector } = this;
    try {
      const view = createComponent(component, { environmentInjector, elementInjector });
      this.view = view;
      for (const [name, value] of Object.entries(props)) view.setInput(name, value);
      const content = view.location.nativeElement as HTMLElement;
      content.classList.add(...cssClasses);
      sheet.append(content);
      environmentInjector.get(ApplicationRef).attachView(view.hostView);
      view.changeDetectorRef.detectChanges();
      return content;
    } catch (failure) {
      this.view?.destroy();
      sheet.remove();
      throw failure;
    }
  }

  async removeViewFromDom(): Promise<void> {
    this.view?.destroy();
  }
}
