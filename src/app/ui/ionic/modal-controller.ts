import { EnvironmentInjector, inject, Injectable, Injector } from '@angular/core';
import { OverlayBaseController } from '@ionic/angular/common';
import { modalController, type ModalOptions } from '@ionic/core/components';
import { SheetContent } from './sheet-content';

/**
 * Replaces Ionic's class of this name (see `paths` in tsconfig.json). Ionic's class would load the code of all sheets
 * with the first page. This one loads it later.
 */
@Injectable({ providedIn: 'root' })
export class ModalController extends OverlayBaseController<ModalOptions, HTMLIonModalElement> {
  private readonly injector = inject(Injector);
  private readonly environmentInjector = inject(EnvironmentInjector);
  /** The last sheet, until it is shown. */
  private opening?: { readonly options: ModalOptions; readonly sheet: Promise<HTMLIonModalElement> };

  constructor() {
    super(modalController);
  }

  static async preload(): Promise<void> {
    const { defineCustomElement } = await import('@ionic/core/components/ion-modal.js');
    defineCustomElement();
  }

  /**
   * A quick second tap gets the sheet that is already opening. Two equal sheets would take the focus from each other
   * until the app hangs.
   */
  override async create(options: ModalOptions): Promise<HTMLIonModalElement> {
    const { component, id } = options;
    const last = this.opening;
    const isSame = last?.options.component === component && last.options.id === id;
    if (isSame && (await last.sheet).isConnected) return last.sheet;
    const opening = { options, sheet: this.build(options) };
    this.opening = opening;
    const end = () => {
      if (this.opening === opening) this.opening = undefined;
    };
    opening.sheet.then((sheet) => sheet.addEventListener('ionModalDidPresent', end, { once: true }), end);
    return opening.sheet;
  }

  private async build(options: ModalOptions): Promise<HTMLIonModalElement> {
    await ModalController.preload();
    const sheet = await super.create({
      ...options,
      delegate: new SheetContent(this.environmentInjector, this.injector),
    });
    // Ionic has only an English name for the handle.
    sheet.shadowRoot?.querySelector('.modal-handle')?.setAttribute('aria-label', 'Cambiar el tamaño');
    return sheet;
  }
}
