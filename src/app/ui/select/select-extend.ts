/*
 * Opens a sheet whose first height fits its options and hands its answer back to the field. The
 * height is worked out before opening, since the sheet needs it among its breakpoints. While the
 * sheet is open, a style property follows its height. The answer is dropped if the page is held
 * when the sheet closes.
 */
import { Directive, ElementRef, inject, type Type } from '@angular/core';
import type { ModalOptions } from '@ionic/core/components';
import { PlatformService } from '@phone/platform.service';
import type { SelectOption } from '@shared/tables/select-option';
import { SheetOpenerService } from '@ui/dialogs/sheet-opener.service';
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
  private readonly sheets = inject(SheetOpenerService);
  private readonly platform = inject(PlatformService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * The counter is shared by the fields of all subclasses, so no two get the same id. The first is
   * `qno-select-1`, and its sheet `qno-select-1-sheet`.
   */
  protected readonly id = `qno-select-${++SelectExtend.made}`;
  protected readonly sheetId = `${this.id}-sheet`;

  /** Opens a sheet of options. Answers when it starts to close. */
  protected async presentModal<Choice = SelectOption>(
    component: Type<unknown>,
    props: SheetProps & Record<string, unknown>,
  ): Promise<SelectAnswer<Choice> | undefined> {
    const initialBreakpoint = sheetBreakpoint(
      { ...props, extraRow: props.selectActionShow || props.checkboxAll },
      { height: this.platform.height(), ios: this.platform.ios, textGrowth: this.platform.textGrowth() },
    );
    // Breakpoint 0 lets the user drag the sheet closed. Ionic needs the initial breakpoint to be
    // in the list.
    const options: ModalOptions = {
      id: this.sheetId,
      component,
      componentProps: props,
      cssClass: 'select-modal',
      breakpoints: [0, initialBreakpoint, FULL_HEIGHT],
      initialBreakpoint,
      handleBehavior: 'cycle',
      htmlAttributes: { 'aria-label': props.header || null },
    };
    // The event tells only of later changes, so the first height is set directly: 0.9 becomes
    // `90%`.
    const opened = await this.sheets.open<SelectAnswer<Choice>>(options, (sheet) => {
      const showAs = (breakpoint: number) => sheet.style.setProperty('--shown', `${breakpoint * 100}%`);
      showAs(initialBreakpoint);
      sheet.addEventListener('ionBreakpointDidChange', ({ detail }) => showAs(detail.breakpoint));
    });
    // If no sheet was opened, the empty object leaves `data` undefined, the same as closing
    // without a choice.
    const { data } = (await opened?.closing) ?? {};
    // After two quick taps, the sheet covers a page that `holdPage` already holds.
    return this.host.closest('ion-content[inert]') ? undefined : data;
  }
}
