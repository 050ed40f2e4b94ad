import { Component, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { finalize, of, startWith, switchMap } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { ApiFailure } from '@bank/api-answer';
import { FormGrowthService } from '@bank/campaign/form-growth.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { NavigationService } from '@session/navigation.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK } from '@shared/texts/code-error.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { pageVisit } from '@ui/page/page-visit';
import { CampaignFieldComponent } from '../campaign-field/campaign-field.component';
import { ProductDetailDiscoverComponent } from '../product-detail-discover/product-detail-discover.component';
import { requestOf } from './campaign-answers';
import { type Campaign, CampaignFormService } from './campaign-form.service';

const SESSION_ENDED: readonly (string | undefined)[] = [CODE_SESSION_EXPIRED, CODE_SESSION_EXPIRED_BLOCK];

/** A campaign's form. It is empty each time that it is shown. */
@Component({
  selector: 'qno-form-growth',
  imports: [ButtonComponent, CampaignFieldComponent, FooterComponent, IonContent, IonSpinner, ReactiveFormsModule],
  templateUrl: './form-growth.page.html',
  styleUrl: './form-growth.page.css',
})
export class FormGrowthPage {
  private readonly alertService = inject(AlertService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly campaigns = inject(CampaignFormService);
  private readonly dataService = inject(DataService);
  private readonly formGrowth = inject(FormGrowthService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalController);
  private readonly nav = inject(NavController);
  private readonly navigation = inject(NavigationService);
  private readonly formId = inject(ActivatedRoute).snapshot.params['id'] as string;

  private readonly visit = pageVisit({
    enter: () => this.load(),
    leave: () => (this.dataService.isDisabledLeftButton = false),
  });
  private routeBack: string = mainRoutesConst.discover.discoverList.fullPath;

  protected readonly campaign = signal<Campaign | undefined>(undefined);
  private readonly buttonDisabled = signal(false);
  private readonly status = toSignal(
    toObservable(this.campaign).pipe(
      switchMap((campaign) => {
        const answers = campaign?.answers;
        return answers ? answers.statusChanges.pipe(startWith(answers.status)) : of('INVALID');
      }),
    ),
  );
  protected readonly canSend = computed(() => this.status() === 'VALID' && !this.buttonDisabled());

  private load(): void {
    this.campaign.set(undefined);
    this.buttonDisabled.set(false);
    // The target of the back arrow isn't known yet.
    this.dataService.isDisabledLeftButton = true;
    this.campaigns
      .load(this.formId)
      .pipe(this.visit.whileShown())
      .subscribe((campaign) => {
        this.routeBack = this.navigation.getPreviousUrl() || this.routeBack;
        void (campaign ? this.show(campaign) : this.giveUp());
      });
  }

  protected async onSendForm({ sender, answers }: Campaign): Promise<void> {
    this.buttonDisabled.set(true);
    await this.loading.show();
    this.formGrowth
      .save(requestOf(sender, answers))
      .pipe(
        finalize(() => void this.loading.dismiss()),
        this.visit.whileShown(),
      )
      .subscribe({
        next: () => void this.onSent(sender.campaignCode),
        error: (failure: ApiFailure) => void this.onRefused(failure),
      });
  }

  private async show(campaign: Campaign): Promise<void> {
    const { form, product } = campaign;
    if (product) {
      const sheet = await this.modals.create({
        component: ProductDetailDiscoverComponent,
        componentProps: { request: product, title: form.title, routeBack: this.routeBack },
        htmlAttributes: { 'aria-label': form.title },
      });
      await sheet.present();
      if (!this.visit.isShown) return;
    }
    this.campaign.set(campaign);
    this.dataService.navegateData = {
      ...this.dataService.navegateData,
      title: form.title,
      fullPath: this.routeBack,
    };
    this.dataService.isDisabledLeftButton = false;
  }

  private async giveUp(): Promise<void> {
    await this.alertService.warn(MESSAGE.accountsFormgrowth);
    await this.nav.navigateBack(this.routeBack);
  }

  private async onSent(campaignCode: string): Promise<void> {
    this.analityc.sendFormSubmit(true, '', [{ key: 'id', value: campaignCode }]);
    await this.alertService.dialogShow({ ...MESSAGE.saveFormgrowthSuccess, type: AlertType.success });
    await this.nav.navigateBack(this.routeBack);
  }

  private async onRefused(failure: ApiFailure): Promise<void> {
    this.buttonDisabled.set(false);
    this.analityc.sendFormSubmit(false, MessageHelper.get(failure.error).message);
    if (SESSION_ENDED.includes(failure.error?.errorCode)) {
      await this.globalHandle.handleError(failure, true);
      return;
    }
    const { role } = await this.alertService.warn(MESSAGE.unSaveFormgrowth);
    if (role === 'secondary') await this.nav.navigateBack(mainRoutesConst.home.fullPath);
  }
}
