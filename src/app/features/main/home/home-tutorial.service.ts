import { inject, Injectable, signal } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { catchError, defer, EMPTY, filter, finalize, NEVER, type Observable, of, switchMap, take, tap } from 'rxjs';
import { tutorialRequest, tutorialReset, type TutorialState } from '@bank/store/home.actions';
import { selectTutorial } from '@bank/store/home.reducer';
import type { LoadPart } from '@bank/store/load-part';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { INACTIVEONB } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionMemory } from '@session/session-memory';

const loadTutorial = () =>
  import('../on-boarding-tutorial/on-boarding-tutorial.component').then(
    ({ OnBoardingTutorialComponent }) => OnBoardingTutorialComponent,
  );

/** Opens the tutorial for users who haven't seen it: once in a session, and again after pulling down the home. */
@Injectable({ providedIn: 'root' })
export class HomeTutorialService {
  private readonly store = inject(Store);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sheets = inject(ModalController);
  private readonly over = signal(false);
  /** Whether the user has closed the tutorial since the last time that they pulled the home. */
  private isClosed = false;
  private isFailureTold = false;

  /** Whether the user has closed the tutorial or needs none. Other hints wait for it. */
  readonly isOver = this.over.asReadonly();

  constructor() {
    inject(SessionMemory).include(this);
  }

  /** Ends when the tutorial is over. After a failure, the next visit of the home tries again. */
  open(): Observable<unknown> {
    return defer(() => this.preferences.get(INACTIVEONB)).pipe(
      filter((seen) => seen !== 'true'),
      switchMap(() => this.ask()),
      switchMap((answer) => this.isNews(answer)),
      filter((isNews) => isNews && !this.isClosed),
      switchMap(loadTutorial),
      switchMap((component) => this.sheets.create({ component })),
      switchMap((sheet) => this.show(sheet)),
      catchError(() => EMPTY),
      tap({ complete: () => this.over.set(true) }),
    );
  }

  forget(): void {
    this.isClosed = false;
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
      const isFirst = !this.isFailureTold;
      this.isFailureTold = true;
      await this.globalHandle.handleError(error, isFirst);
      return false;
    }
    const { tutorialDone } = data;
    // A bank that doesn't tell is asked again at the next visit.
    if (typeof tutorialDone !== 'boolean') return false;
    await this.preferences.set(INACTIVEONB, `${tutorialDone}`);
    return !tutorialDone;
  }

  /** Ends when the user closes the tutorial. When the home is left before, it closes too, and the next visit opens it. */
  private show(sheet: HTMLIonModalElement): Observable<unknown> {
    const closed = sheet.onDidDismiss();
    return defer(() => sheet.present()).pipe(
      switchMap(() => closed),
      // A link closes it just before the home is left, and names no role.
      switchMap(({ role }) => (role ? of(role) : NEVER)),
      tap(() => (this.isClosed = true)),
      finalize(() => void sheet.dismiss(undefined, 'left')),
    );
  }
}
