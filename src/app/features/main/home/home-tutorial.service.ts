import { inject, Injectable } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { catchError, defer, EMPTY, filter, type Observable, switchMap, take, tap } from 'rxjs';
import { tutorialRequest, tutorialReset, type TutorialState } from '@bank/store/home.actions';
import { selectTutorial } from '@bank/store/home.reducer';
import type { LoadPart } from '@bank/store/load-part';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { INACTIVEONB } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';

const loadTutorial = () =>
  import('../on-boarding-tutorial/on-boarding-tutorial.component').then(
    ({ OnBoardingTutorialComponent }) => OnBoardingTutorialComponent,
  );

/** Opens the tutorial for users who haven't seen it. It opens once, and again after pulling down the home. */
@Injectable()
export class HomeTutorialService {
  private readonly store = inject(Store);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sheets = inject(ModalController);
  private opened = false;

  /** A failure is not shown: the next visit of the home tries again. */
  open(): Observable<unknown> {
    return defer(() => this.preferences.get(INACTIVEONB)).pipe(
      filter((seen) => seen !== 'true'),
      switchMap(() => this.ask()),
      switchMap((answer) => this.isNews(answer)),
      filter((isNews) => isNews && !this.opened),
      switchMap(loadTutorial),
      tap((component) => {
        this.opened = true;
        void this.sheets.create({ component }).then((sheet) => sheet.present());
      }),
      catchError(() => EMPTY),
    );
  }

  forget(): void {
    this.opened = false;
  }

  private ask(): Observable<LoadPart<TutorialState>> {
    this.store.dispatch(tutorialReset());
    this.store.dispatch(tutorialRequest());
    return this.store.select(selectTutorial).pipe(
      filter(({ loaded }) => loaded),
      take(1),
    );
  }

  private async isNews({ data, error }: LoadPart<TutorialState>): Promise<boolean> {
    if (!data) {
      await this.globalHandle.handleError(error, true);
      return false;
    }
    await this.preferences.set(INACTIVEONB, `${data.tutorialDone}`);
    return !data.tutorialDone;
  }
}
