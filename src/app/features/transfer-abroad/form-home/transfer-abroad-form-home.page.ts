import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import type { Company } from '@bank/customer/company';
import type { Product } from '@bank/product/product';
import type { LoadPart } from '@bank/store/load-part';
import { countriesRequest, countriesReset } from '@bank/store/transfer.actions';
import { selectCountries } from '@bank/store/transfer.reducer';
import type { Country, FrequentTransfer } from '@bank/transfer/frequent-transfer';
import type { FrequentAbroadDetail } from '@bank/transfer/transfer-abroad-detail';
import { TransferData } from '@features/transfer/transfer-data';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { oneAtATime } from '@ui/page/one-at-a-time';
import { pageVisit } from '@ui/page/page-visit';
import { AbroadData } from '../abroad-data';
import {
  Beneficiary,
  CompanyForm,
  type CountryOption,
  isWholeBeneficiary,
  isWholeCompany,
  isWholeRecipient,
  Recipient,
} from '../abroad-records';
import { TRANSFER_ABROAD_FORM } from '../transfer-abroad.constants';

type FormItem = (typeof TRANSFER_ABROAD_FORM)[number];

/** A frequent transfer with its newest data from the bank. */
interface Frequent {
  readonly summary: FrequentTransfer;
  readonly detail: FrequentAbroadDetail;
  /** The account that pays. Missing if it is closed. */
  readonly charge?: Product;
}

interface Forms {
  readonly company: CompanyForm;
  readonly beneficiary: Beneficiary;
  readonly recipient: Recipient;
}

interface Entered {
  readonly forms: Partial<Forms>;
  readonly valid: Readonly<Partial<Record<keyof Forms, boolean>>>;
}

const NOTHING: Entered = { forms: {}, valid: {} };
const FORM_OF = { COMPANY: 'company', BENEFICIARY: 'beneficiary', RECIPIENT: 'recipient' } as const;

/** Start page of a transfer abroad, with its three forms. A frequent transfer fills them. */
@Component({
  selector: 'qno-transfer-abroad-form-home',
  imports: [ButtonComponent, FooterComponent, HeaderComponent, IonContent, IonIcon],
  templateUrl: './transfer-abroad-form-home.page.html',
  styleUrl: './transfer-abroad-form-home.page.css',
})
export class TransferAbroadFormHomePage {
  private readonly company = inject(CompanyData);
  private readonly data = inject(AbroadData);
  private readonly transfer = inject(TransferData);
  private readonly store = inject(Store);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly collector = inject(CollectorPluginService);
  private readonly nav = inject(NavController);

  private readonly companies = signal<readonly Company[]>([]);
  private readonly hasGroup = signal(false);
  private readonly entered = signal<Entered>(NOTHING);
  private readonly countries = signal<readonly CountryOption[]>([]);
  private readonly summary = signal<FrequentTransfer | undefined>(undefined);
  private readonly frequent = signal<Frequent | undefined>(undefined);
  private readonly answer = this.store.selectSignal(selectCountries);
  private readonly hasNoAnswer = computed(() => this.answer().loaded && !this.answer().data);

  protected readonly title = computed(() => this.summary()?.nameFrequent || 'Transferencia al exterior');
  /** The forms with the data of the frequent transfer, and whether the bank has left nothing out. */
  private readonly given = computed(() => {
    const frequent = this.frequent();
    if (!frequent) return undefined;
    const { detail, summary, charge } = frequent;
    const company = CompanyForm.createFormObject(detail, charge);
    const beneficiary = Beneficiary.createFormObject(detail, summary);
    const recipient = Recipient.createFormObject(detail, (code) =>
      this.countries().find(({ value }) => value === code),
    );
    return {
      forms: { company, beneficiary, recipient },
      whole: {
        company: isWholeCompany(company),
        beneficiary: isWholeBeneficiary(beneficiary),
        recipient: isWholeRecipient(recipient),
      },
    };
  });
  protected readonly items = computed(() =>
    TRANSFER_ABROAD_FORM.map((item) => {
      const form = FORM_OF[item.code];
      const isDone = this.entered().valid[form] ?? this.given()?.whole[form];
      return {
        item,
        text: this.textOf(form) ?? item.sublabel,
        isDone: isDone === true,
        isHalfFilled: isDone === false,
      };
    }),
  );
  protected readonly canContinue = computed(() => this.items().every(({ isDone }) => isDone));

  private readonly visit = pageVisit({ enter: () => this.enter(), back: () => undefined });

  private async enter(): Promise<void> {
    this.requestCountries();
    // The user came back to a transfer that the bank has already accepted.
    if ((await this.data.read('saveResponse')).saveResponse) await this.transfer.clear();
    await this.initData();
    this.store
      .select(selectCountries)
      .pipe(this.visit.whileShown())
      .subscribe((countries) => void this.getCountries(countries));
  }

  /** Forgets an earlier failure. Otherwise the user would see it again, also when the bank answers now. */
  private requestCountries(): void {
    if (this.hasNoAnswer()) this.store.dispatch(countriesReset());
    this.store.dispatch(countriesRequest());
  }

  private async initData(): Promise<void> {
    const stored = await this.data.read(
      'companyForm',
      'companyFormValid',
      'beneficiaryForm',
      'beneficiaryFormValid',
      'recipientForm',
      'recipientFormValid',
      'frequentDetail',
    );
    const { companies = [] } = await this.company.read('companies');
    this.companies.set(companies);
    this.hasGroup.set((await this.economicGroup.loadEconomicGroups()).length > 0);
    const { frequent: summary } = await this.transfer.read('frequent');
    const detail = stored.frequentDetail;
    // Without its detail, it belongs to another transfer, during which a link has opened this page.
    this.summary.set(detail && summary);
    const charge = await this.economicGroup.findAccount(detail?.chargeProductID);
    this.frequent.set(summary && detail ? { summary, detail, charge } : undefined);
    if (this.frequent()) await this.data.keep({ isFrequent: true });
    this.entered.set({
      forms: { company: stored.companyForm, beneficiary: stored.beneficiaryForm, recipient: stored.recipientForm },
      valid: {
        company: stored.companyFormValid,
        beneficiary: stored.beneficiaryFormValid,
        recipient: stored.recipientFormValid,
      },
    });
  }

  private textOf(form: keyof Forms): string | undefined {
    const { company, beneficiary, recipient } = this.entered().forms;
    const { chargeProduct, foreignBeneficiary } = this.frequent()?.summary ?? {};
    const given = this.given()?.forms;
    switch (form) {
      case 'company':
        if (company) return this.companyName(company);
        return chargeProduct?.companyName || (given && this.companyName(given.company));
      case 'beneficiary':
        return beneficiary?.name || foreignBeneficiary?.name || given?.beneficiary.name || undefined;
      case 'recipient':
        return recipient?.bankName || foreignBeneficiary?.nameBank || given?.recipient.bankName || undefined;
    }
  }

  private companyName({ company }: CompanyForm): string {
    const isOnly = !company || (this.frequent() && !this.hasGroup());
    const chosen = isOnly ? this.companies()[0] : this.companies().find(({ id }) => id === company);
    return chosen?.name ?? '';
  }

  private async getCountries({ data, error, loaded }: LoadPart<readonly Country[]>): Promise<void> {
    if (!loaded) return;
    if (!data) return void this.globalHandle.handleError(error, true);
    const countries = data.map((country) => ({
      label: country.name || country.code,
      value: country.code,
      object: country,
    }));
    await this.data.keep({ countries });
    this.countries.set(countries);
  }

  protected readonly navigateForm = oneAtATime(async ({ code, path }: FormItem) => {
    // Without countries no form can be completed. After a failure, a tap asks for them again.
    if (this.hasNoAnswer()) return this.requestCountries();
    if (!this.countries().length) return;
    await this.fill(FORM_OF[code]);
    await this.nav.navigateForward(path);
  });

  /** Stores the data of the frequent transfer, unless the user has already entered other data. */
  private async fill(...names: readonly (keyof Forms)[]): Promise<void> {
    const { forms, whole } = this.given() ?? {};
    if (!forms || !whole) return;
    const held = this.entered().forms;
    // A form with a gap opens with its hints.
    const gap = (name: keyof Forms) => (whole[name] ? undefined : false);
    for (const name of names) {
      if (held[name]) continue;
      if (name === 'company') await this.data.keep({ companyForm: forms.company, companyFormValid: gap(name) });
      if (name === 'beneficiary')
        await this.data.keep({ beneficiaryForm: forms.beneficiary, beneficiaryFormValid: gap(name) });
      if (name === 'recipient') await this.data.keep({ recipientForm: forms.recipient, recipientFormValid: gap(name) });
    }
  }

  protected readonly onNext = oneAtATime(async () => {
    await this.fill('company', 'beneficiary', 'recipient');
    console.info('FRAUDE-TRANSFER-ABROAD-4');
    this.collector.sendContext('ZOVA_TRANSFER_ABROAD');
    await this.nav.navigateForward(transferAbroadRoutesConst.transferAbroadAmount.fullPath);
  });

  protected async goBack(): Promise<void> {
    if (Object.values(this.entered().forms).some(Boolean)) {
      const { role } = await this.alertService.warn(MESSAGE_TRANSFER.transferAbroadBack);
      if (role !== 'secondary' || !this.visit.isShown) return;
      await this.transfer.clear();
    }
    await this.transfer.keep({ storageData: TRANSFER_TYPES.abroad });
    await this.nav.navigateBack(transferRoutesConst.home.fullPath);
  }
}
