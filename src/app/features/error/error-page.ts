/*
 * Loads the title and the button targets from storage each time the page is entered, and turns
 * taps into navigation. Subclasses supply the message and icon and inherit the rest. The targets
 * live in one signal, which a visit replaces as soon as its read has ended.
 */
import { Directive, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { ERROR_NAVIGATION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { ErrorNavigationContext } from '@session/errors/error-navigation';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ErrorPageBlockComponent } from './error-page-block/error-page-block.component';
import type { ErrorPageText } from './error-page.constants';

/**
 * Each subclass passes this list to its own decorator, because Angular does not inherit a
 * component's imports from a base class.
 */
export const ERROR_PAGE_IMPORTS = [ErrorPageBlockComponent, HeaderComponent, IonContent];

/** Base of the pages for errors. The targets of their buttons are stored before they open. */
@Directive()
export abstract class ErrorPage {
  private readonly storage = inject(StorageService);
  private readonly router = inject(Router);
  protected readonly visit = pageVisit({ enter: () => this.load() });

  protected abstract readonly text: ErrorPageText;
  /** The main area has its own header. */
  protected readonly isFramed = inject(ActivatedRoute).snapshot.data['framed'] === true;
  /**
   * Undefined until the first load ends; later visits show the previous record until theirs is
   * read.
   */
  protected readonly info = signal<ErrorNavigationContext | null | undefined>(undefined);

  private async load(): Promise<void> {
    this.info.set(await this.storage.get<ErrorNavigationContext>(ERROR_NAVIGATION));
  }

  /**
   * A missing or empty path makes the tap do nothing, which covers taps before the first load.
   */
  protected navigate(path?: string): void {
    if (path) void this.router.navigateByUrl(path);
  }
}
