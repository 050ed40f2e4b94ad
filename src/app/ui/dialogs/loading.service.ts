import { Injectable, injectAsync } from '@angular/core';

/** The one busy overlay of the app. Calls are not counted: one `dismiss` takes it down. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly overlays = injectAsync(() =>
    import('@ionic/angular/loading-controller').then(({ LoadingController }) => LoadingController),
  );
  private overlay?: Promise<HTMLIonLoadingElement>;

  /** Nothing keeps the user waiting before the first page stands: the overlay's code comes behind that. */
  async preload(): Promise<void> {
    await this.overlays();
  }

  get isLoading(): boolean {
    return this.overlay !== undefined;
  }

  /** Answers once the overlay is made, without waiting until it has appeared. */
  async show(): Promise<void> {
    if (this.overlay) return;
    // The style sheet fades it in: an animation here would hold up every dialog that waits for its end.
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
    // Dismissed while it was still appearing: what is not up yet cannot be closed.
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
