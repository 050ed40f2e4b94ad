import { Injectable } from '@angular/core';
import { injectLazily } from '@shared/helpers/inject-lazily';

/** Shows and hides the loading overlay. However often `show` was called, one `dismiss` hides it. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly overlays = injectLazily(() =>
    import('@ionic/angular/loading-controller').then(({ LoadingController }) => LoadingController),
  );
  private overlay?: Promise<HTMLIonLoadingElement>;

  /** Loads the code of the overlay after the first page, which doesn't need it. */
  async preload(): Promise<void> {
    await this.overlays();
  }

  get isLoading(): boolean {
    return this.overlay !== undefined;
  }

  /** Answers once the overlay exists. It may still be fading in. */
  async show(): Promise<void> {
    if (this.overlay) return;
    // The style sheet fades it in. With an animation here, every dialog would wait for its end.
    const overlay = this.overlays().then((overlays) =>
      overlays.create({
        spinner: 'crescent',
        cssClass: 'qno-loading',
        animated: false,
        htmlAttributes: { 'aria-label': 'Cargando' },
      }),
    );
    this.overlay = overlay;
    void this.present(overlay);
    await overlay.catch(() => undefined);
  }

  async dismiss(): Promise<void> {
    const overlay = this.overlay;
    if (!overlay) return;
    this.overlay = undefined;
    await this.close(overlay);
  }

  private async present(overlay: Promise<HTMLIonLoadingElement>): Promise<void> {
    try {
      await (await overlay).present();
    } catch (failure) {
      console.warn('The loading overlay did not appear', failure);
    }
    // It was dismissed while it was appearing, when Ionic can't close it yet.
    if (this.overlay !== overlay) await this.close(overlay);
  }

  private async close(overlay: Promise<HTMLIonLoadingElement>): Promise<void> {
    try {
      await (await overlay).dismiss();
    } catch (failure) {
      console.warn('The loading overlay was already gone', failure);
    }
  }
}
