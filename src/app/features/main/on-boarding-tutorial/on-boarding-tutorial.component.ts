import { Component, computed, DestroyRef, effect, ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { firstValueFrom } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { AffiliationData } from '@features/token/affiliation-data';
import { TokenOfferService } from '@features/token/token-offer.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { CUSTOMER, INACTIVEONB } from '@phone/storage/storage-keys.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertType } from '@shared/texts/alert.types';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { SLIDES } from './slides.constants';

const { whatsApp, phoneLima, phoneProvince } = COMPANY_INFO;
const NO_TOKEN = {
  type: AlertType.alert,
  title: 'No tienes disponible la afiliación a Token digital',
  message: `Para solicitarlo comunícate con Solución Tervana al <b>${whatsApp.label}</b> (WhatsApp) o al <b>${phoneLima.label}</b> (Lima) - <b>${phoneProvince.label}</b> (Provincias).`,
};

/** Higher than Ionic's own handler, which closes the sheet. */
const BACK_PRIORITY = 101;

/** Introduces the app to a new user. At the end it offers to make this phone the digital token. */
@Component({
  selector: 'qno-on-boarding-tutorial',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent],
  templateUrl: './on-boarding-tutorial.component.html',
  styleUrl: './on-boarding-tutorial.component.css',
})
export class OnBoardingTutorialComponent {
  private readonly onboardingService = inject(OnboardingService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly preferences = inject(PhonePreferencesService);
  private readonly affiliation = inject(AffiliationData);
  private readonly encryption = inject(EncryptionService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');

  protected readonly slides = SLIDES;
  protected readonly currentSlideIndex = signal(0);
  protected readonly isBeginning = computed(() => this.currentSlideIndex() === 0);
  protected readonly isEnd = computed(() => this.currentSlideIndex() === SLIDES.length - 1);
  protected readonly action = computed(() => {
    if (this.isEnd()) return '¡Afiliarme ahora!';
    return this.isBeginning() ? '¡Comencemos!' : 'Continuar';
  });

  private busy = false;
  private gone = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.gone = true));
    const backButton = inject(PhoneBackButtonService);
    // On the first slide, the phone's back button closes the tutorial, as with every sheet.
    effect((onCleanup) => {
      const slide = this.currentSlideIndex();
      if (slide) onCleanup(backButton.register(BACK_PRIORITY, () => this.goTo(slide - 1)));
    });
  }

  protected followTrack(): void {
    const { scrollLeft, clientWidth } = this.track().nativeElement;
    this.currentSlideIndex.set(Math.round(scrollLeft / clientWidth));
  }

  protected goTo(slide: number): void {
    const track = this.track().nativeElement;
    track.scrollTo({ left: slide * track.clientWidth });
  }

  protected next(): void {
    if (this.isEnd()) void this.updateTutorialStatus(true);
    else this.goTo(this.currentSlideIndex() + 1);
  }

  /** Tells the bank that the user has seen the tutorial. `isToken`: the user also wants the digital token. */
  protected async updateTutorialStatus(isToken: boolean): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    // From now on it closes itself. If it closed with the home, its loading overlay would stay.
    if (this.sheet) this.sheet.canDismiss = (_, role) => Promise.resolve(role !== 'left');
    await this.loading.show();
    try {
      await firstValueFrom(this.onboardingService.tutorialDone());
      // After a sign-out, the tutorial must not count as seen for the next user.
      if (this.gone) return;
      await this.preferences.set(INACTIVEONB, 'true');
      if (isToken) await this.offerToken();
    } catch (failure) {
      if (!this.gone) await this.globalHandle.handleError(failure, true);
    }
    await this.close();
  }

  private async offerToken(): Promise<void> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    if (!customer?.allowDigitalToken) {
      await this.alertService.dialogShow(NO_TOKEN);
      return;
    }
    if (!(await this.tokenOffer.mayTry()) || this.gone) return;
    // Makes the affiliation page do its own checks.
    await this.affiliation.keep({ isChecked: false });
    await this.loading.dismiss();
    await this.tokenOffer.openAffiliation(customer);
  }

  private async close(): Promise<void> {
    await this.loading.dismiss();
    await this.sheet?.dismiss(undefined, 'done');
  }

  private get sheet(): HTMLIonModalElement | null {
    return this.host.nativeElement.closest('ion-modal');
  }
}
