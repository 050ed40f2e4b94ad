import { inject, Injectable } from '@angular/core';
import { delay, filter, from, map, merge, type Observable, of, switchMap, take, timeout, timer } from 'rxjs';
import { PageEventsService } from '@analytics/page-events.service';
import { CAMPAIGN_FORM, type CampaignForm, type CampaignProduct } from '@bank/campaign/campaign-form';
import type { CampaignFormRequest } from '@bank/campaign/form-growth.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { withoutGaps } from '@bank/outline';
import { type CompanyWithAccounts, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { TransferHistoryData } from '@operations/history/history-data';
import { PlatformService } from '@phone/platform.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { CompanyData } from '@session/company-data';
import { DOCUMENT_TYPES_ARRAY } from '@shared/tables/document-type.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { answersFor, type CampaignAnswers } from './campaign-answers';

export interface Campaign {
  readonly form: CampaignForm;
  readonly product?: CampaignProduct | null;
  readonly companies: readonly SelectOption<string, CompanyWithAccounts>[];
  readonly answers: CampaignAnswers;
  readonly sender: Omit<CampaignFormRequest, 'dataComplete'>;
}

/** The home may still be storing the form when this page opens. */
const HOME_STORES_MS = 100;
/** How long to wait for a form that the campaign hasn't sent yet. */
const FORM_WAIT_MS = 4000;

/** Loads a campaign's form with the data that it needs. */
@Injectable({ providedIn: 'root' })
export class CampaignFormService {
  private readonly storage = inject(StorageService);
  private readonly company = inject(CompanyData);
  private readonly history = inject(TransferHistoryData);
  private readonly encryption = inject(EncryptionService);
  private readonly events = inject(PageEventsService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly platform = inject(PlatformService);

  /** Gives `undefined` when the form, the user's profile or the products are missing. */
  load(id: string): Observable<Campaign | undefined> {
    const stored = timer(HOME_STORES_MS).pipe(
      switchMap(() => this.storage.get<{ readonly dataForm?: CampaignForm }>(id)),
    );
    const brought = this.events.on('dataForm').pipe(delay(HOME_STORES_MS));
    return merge(stored, brought).pipe(
      map((record) => record?.dataForm as CampaignForm | undefined),
      // The address may name a storage key that doesn't contain a form.
      filter((form) => form?.idForm === id),
      take(1),
      timeout({ first: FORM_WAIT_MS, with: () => of(undefined) }),
      // A form without fields still tells the bank that the user is interested.
      switchMap((form) => (form ? from(this.prepare(withoutGaps(form, CAMPAIGN_FORM))) : of(undefined))),
    );
  }

  private async prepare(form: CampaignForm): Promise<Campaign | undefined> {
    const [customer, product, companies, { products, ruc, selected = '' }, history] = await Promise.all([
      this.encryption.decryptData<CustomerProfile>(CUSTOMER),
      this.storage.get<CampaignProduct>(`${form.idForm}-d`),
      this.economicGroup.loadEconomicGroups(),
      this.company.read('products', 'ruc', 'selected'),
      this.history.read('historyChargeEconomicGroupId'),
    ]);
    if (!customer || !products) return undefined;

    const { fullName: userName, userType, userNumber, email } = customer;
    return {
      form,
      product,
      companies,
      answers: answersFor(
        form.inputList,
        { ruc, userName, formName: form.title },
        companies.length ? history.historyChargeEconomicGroupId || selected : undefined,
      ),
      sender: {
        campaignCode: form.idForm,
        userType: DOCUMENT_TYPES_ARRAY.find(({ value }) => value === userType)?.documentType,
        userNumber,
        email,
        device: this.platform.ios ? 'ios' : 'Android',
      },
    };
  }
}
