import { Directive, inject, type Type } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ModalController } from '@ionic/angular/modal-controller';
import { PlatformService } from '@phone/platform.service';
import type { SelectOption } from '@shared/tables/select-option';
import { FormField } from '@ui/field/form-field';
import type { SelectAnswer } from './option-sheet';
import { sheetBreakpoint } from './sheet-size';

interface SheetProps {
  readonly header: string;
  readonly options: readonly SelectOption[];
  readonly selectActionShow?: boolean;
  readonly checkboxAll?: boolean;
}

const FULL_HEIGHT = 0.99;

/** Base of the fields that open a sheet of options. */
@Directive()
export abstract class SelectExtend<Value> extends FormField<Value> {
  private static made = 0;
  /** True until a sheet covers the page. Two quick taps on two fields would open two. */
  private static isOpening = false;
  private readonly sheets = inject(ModalController);
  private readonly platform = inject(PlatformService);
  private readonly router = inject(Router);

  protected readonly id = `qno-select-${++SelectExtend.made}`;
  protected readonly sheetId = `${this.id}-sheet`;

  /** Opens a sheet of options. Answers when it starts to close. */
  protected async presentModal<Choice = SelectOption>(
    component: Type<unknown>,
    props: SheetProps & Record<string, unknown>,
  ): Promise<SelectAnswer<Choice> | undefined> {
    if (SelectExtend.isOpening) return undefined;
    SelectExtend.isOpening = true;
    const creating = this.create(component, props);
    // A quick second tap may open another page. The sheet would stay above it.
    const leaving = this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) void creating.then((sheet) => sheet.dismiss());
    });
    const sheet = await creating;
    const answer = sheet.onWillDismiss<SelectAnswer<Choice>>();
    await sheet.present().finally(() => (SelectExtend.isOpening = false));
    // Ionic has only an English name for the handle.
    sheet.shadowRoot?.querySelector('.modal-handle')?.setAttribute('aria-label', 'Cambiar el tamaño');
    const { data } = await answer;
    leaving.unsubscribe();
    return data;
  }

  private async create(
    component: Type<unknown>,
    props: SheetProps & Record<string, unknown>,
  ): Promise<HTMLIonModalElement> {
    const initialBreakpoint = sheetBreakpoint(
      { ...props, extraRow: props.selectActionShow || props.checkboxAll },
      { height: this.platform.height(), ios: this.platform.ios },
    );
    const sheet = await this.sheets.create({
      id: this.sheetId,
      component,
      componentProps: props,
      cssClass: 'select-modal',
      breakpoints: [0, initialBreakpoint, FULL_HEIGHT],
      initialBreakpoint,
      handleBehavior: 'cycle',
      htmlAttributes: { 'aria-label': props.header || null },
    });
    const showAs = (breakpoint: number) => sheet.style.setProperty('--shown', `${breakpoint * 100}%`);
    showAs(initialBreakpoint);
    sheet.addEventListener('ionBreakpointDidChange', ({ detail }) => showAs(detail.breakpoint));
    return sheet;
  }
}
