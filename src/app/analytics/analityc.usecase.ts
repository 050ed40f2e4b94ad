import { DOCUMENT, inject, Injectable } from '@angular/core';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { ANALITYC_LAYER, type AnalitycDescriptor } from './analityc-layer';
import { AnalitycRepository } from './analityc.repository';
import { type AnalitycPair, type AnalitycsCustomer, subscriberCodes } from './analitycs-customer';

const SUBMIT = 'trackFormSubmit';
const ACTION = 'trackAction';
const VIEW = 'trackView';
const SENT = 'Envío exitoso';
const ATTEMPTED = 'Intención de envío';

type Pairs = readonly AnalitycPair[];

function submission(row: AnalitycDescriptor, state: string, typeError: unknown = '', metadata: Pairs = []): object {
  return { ...row, state, typeError, metadata };
}

function outcome(row: AnalitycDescriptor, state = false, typeError?: unknown, metadata?: Pairs): object {
  return submission(row, state ? SENT : ATTEMPTED, typeError, metadata);
}

/** All analytics events of the app. `state` is whether the action succeeded. */
@Injectable({ providedIn: 'root' })
export class AnalitycUsecase {
  private readonly repository = inject(AnalitycRepository);
  private readonly document = inject(DOCUMENT);

  loadChannel(version: string): void {
    this.repository.general('loadChannel', { version, platform: 'newApp' });
  }
  redirectionDeepLink(generalLayer: object): void {
    this.repository.general('DeepLink', generalLayer);
  }

  login(state?: boolean, metadata?: Pairs, typeError?: unknown): void {
    this.repository.formSubmit('login', outcome(ANALITYC_LAYER.login, state, typeError, metadata));
  }
  repasswordStep1Continue(state?: boolean, metadata?: Pairs, typeError?: unknown): void {
    this.submit(outcome(ANALITYC_LAYER.repasswordStep1Continue, state, typeError, metadata));
  }
  sendFormSubmit(state?: boolean, typeError?: unknown, metadata?: Pairs): void {
    this.submit(outcome(ANALITYC_LAYER.sendFormSubmit, state, typeError, metadata));
  }
  sendPayServiceSubmit(state?: boolean, typeError?: unknown, metadata?: Pairs): void {
    this.submit(outcome(ANALITYC_LAYER.sendPayServiceSubmit, state, typeError, metadata));
  }
  changePasswordContinue(state?: boolean, typeError?: unknown): void {
    this.submit(outcome(ANALITYC_LAYER.changePasswordContinue, state, typeError));
  }
  migrationVktConfirm(state?: boolean, metadata?: Pairs, typeError?: unknown): void {
    this.submit(outcome(ANALITYC_LAYER.migrationVktVerify, state, typeError, metadata));
  }
  multiCompanyOTPContinue(state?: boolean, typeError?: unknown): void {
    this.submit(outcome(ANALITYC_LAYER.multiCompanyOTPContinue, state, typeError));
  }
  tokenAffiliateStep2Otp(state?: boolean, metadata?: Pairs, typeError?: unknown): void {
    const record = outcome(ANALITYC_LAYER.tokenAffiliateStep2Otp, state, typeError, metadata);
    this.repository.formSubmitFull(SUBMIT, record);
  }
  sendMoneyExchangeSubmit(state?: boolean, typeError?: unknown, metadata?: Pairs): void {
    this.submit(outcome(ANALITYC_LAYER.sendMoneyExchangeSubmit, state, typeError, metadata));
  }
  serviceMe(metadata?: Pairs): void {
    this.submit(submission(ANALITYC_LAYER.serviceMe, SENT, '', metadata));
  }

  serviceTutorialRequest(metadata?: Pairs): void {
    this.submit(submission(ANALITYC_LAYER.Tutorial, SENT, '', metadata));
  }
  sendFrequentAnalitycs(data: readonly object[]): void {
    const record = submission(ANALITYC_LAYER.sendFrequentData, 'Envio de frecuentes pago de servios');
    this.submit({ ...record, data });
  }

  repasswordLink(): void {
    this.repository.action(ACTION, ANALITYC_LAYER.repasswordLink);
  }
  repasswordStep2NotTokenLink(): void {
    this.repository.action(ACTION, ANALITYC_LAYER.repasswordStep2NotTokenLink);
  }
  repasswordAlternateUpdateView(): void {
    this.repository.view(VIEW, ANALITYC_LAYER.repasswordAlternateUpdateView);
  }
  changePasswordTokenInfoLink(): void {
    this.repository.action(ACTION, ANALITYC_LAYER.changePasswordTokenInfoLink);
  }
  changePasswordConfirmView(): void {
    this.repository.view(VIEW, ANALITYC_LAYER.changePasswordConfirmView);
  }
  multiCompanySelected(): void {
    this.repository.action(ACTION, ANALITYC_LAYER.multiCompanySelected);
  }
  homeEconomicGroupChange(): void {
    this.repository.action(ACTION, ANALITYC_LAYER.homeEconomicGroupChange);
  }
  bannerTokenAffiliate(): void {
    this.repository.actionFull(ACTION, ANALITYC_LAYER.bannerTokenAffiliate);
  }
  tokenAffiliateStep1(): void {
    this.repository.actionFull(ACTION, ANALITYC_LAYER.tokenAffiliateStep1);
  }
  tokenAffiliateStep2(): void {
    this.repository.actionFull(ACTION, ANALITYC_LAYER.tokenAffiliateStep2);
  }
  tokenAffiliateStep2DeniedPermission(): void {
    this.repository.actionFull(ACTION, ANALITYC_LAYER.tokenAffiliateStep2DeniedPermission);
  }
  tokenAffiliateConfirmSlide1(): void {
    this.repository.viewFull(VIEW, ANALITYC_LAYER.tokenAffiliateConfirmSlide1);
  }
  tokenAffiliateConfirmSlide2(): void {
    this.repository.viewFull(VIEW, ANALITYC_LAYER.tokenAffiliateConfirmSlide2);
  }
  tokenAffiliateConfirmSlide2Generate(): void {
    this.repository.actionFull(ACTION, ANALITYC_LAYER.tokenAffiliateConfirmSlide2Generate);
  }
  generateTokenModalView(): void {
    this.repository.viewFull(VIEW, ANALITYC_LAYER.generateTokenModalView);
  }
  validateProducts(): void {
    this.repository.viewFull(VIEW, ANALITYC_LAYER.validateProducts);
  }

  /** `origin`: "frequent_operation" for a payment from a frequent one, else "Organic". */
  payServiceFrequentContinue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceFrequentContinue, origin });
  }
  payServiceStep1Continue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceStep1Continue, origin });
  }
  payServiceStep2Continue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceStep2Continue, origin });
  }
  payServiceStep3Continue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceStep3Continue, origin });
  }
  payServiceStep4Continue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceStep4Continue, origin });
  }
  payServiceStep5Continue(origin: string): void {
    this.repository.actionFull(ACTION, { ...ANALITYC_LAYER.payServiceStep5Continue, origin });
  }

  SendAcctionData(action: AnalitycDescriptor): void {
    this.repository.action(ACTION, action);
  }
  discoverSelected(action: AnalitycDescriptor): void {
    this.repository.action(ACTION, action);
  }
  discoverSelectedView(action: AnalitycDescriptor): void {
    this.repository.view(VIEW, action);
  }

  home(newCustomer: AnalitycsCustomer): void {
    this.repository.user('successLogin', newCustomer, { category: 'home - success' });
  }
  migration(newCustomer: AnalitycsCustomer): void {
    this.repository.user('successLogin', newCustomer, { category: 'migration - success' });
  }

  trackAction(event: string, action: AnalitycDescriptor, data: Pairs, customer: CustomerProfile): void {
    const { href } = this.document.location;
    const [module, section, subSection] = (action.module ?? '').split('/');
    const { category, action: done, label, detail, typeElement, step } = action;
    this.repository.trackAction(event, {
      page: {
        module,
        section,
        subSection,
        step,
        url: href,
        viewName: (href.split('//')[1] ?? '').replaceAll('/', ':'),
        channel: 'Digital',
      },
      user: { digitalId: '', businessId: '', userId: customer.id, ...subscriberCodes(customer) },
      elementType: { detail, typeElement },
      eventDetail: { category, action: done, label },
      origin: 'brisolt:businessAccount',
      data: { ...data },
      visitor: { loggedStatus: false },
    });
  }

  private submit(record: object): void {
    this.repository.formSubmit(SUBMIT, record);
  }
}
