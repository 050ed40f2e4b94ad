/*
 * Shows the message and icon found in the route's data, with a button to try again and, unless the
 * data says framed, a header that leads back. Each entry reads the stored title and targets into a
 * signal. The template hands those targets to the navigation, which ignores a missing one.
 */
import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { ERROR_NAVIGATION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { ErrorNavigation } from '@session/errors/error-navigation';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ErrorPageBlockComponent } from './error-page-block/error-page-block.component';
import type { ErrorPageText } from './error-page.constants';

/** Shown without a network or when the service fails. The targets of its buttons are stored before it opens. */
@Component({
  selector: 'qno-error-page',
  imports: [ErrorPageBlockComponent, HeaderComponent, IonContent],
  template: `
    @if (!text.framed) {
      <qno-header [title]="info()?.title" showActionLeft borderBottom (qnoActionLeft)="navigate(info()?.backUrl)" />
    }
    <ion-content>
      <qno-error-page-block
        [title]="text.message"
        [srcIcon]="text.icon"
        (fitReconnect)="navigate(info()?.reconnetPath)"
      />
    </ion-content>
  `,
})
export class ErrorPage {
  private readonly storage = inject(StorageService);
  private readonly router = inject(Router);
  protected readonly visit = pageVisit({ enter: () => this.load() });

  /**
   * Read once, when the component is created. The cast checks nothing at run time, so the route
   * has to supply the message and the icon.
   */
  protected readonly text = inject(ActivatedRoute).snapshot.data as ErrorPageText;
  /**
   * Undefined until the first load ends, hence the optional access in the template.
   */
  protected readonly info = signal<ErrorNavigation | null | undefined>(undefined);

  private async load(): Promise<void> {
    this.info.set(await this.storage.get<ErrorNavigation>(ERROR_NAVIGATION));
  }

  /**
   * The address comes from the stored record and is taken by the router as an absolute one.
   */
  protected navigate(path?: string): void {
    if (path) void this.router.navigateByUrl(path);
  }
}
