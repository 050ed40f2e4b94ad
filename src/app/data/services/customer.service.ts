/*
 * Gathers the calls about the signed-in user and about signing in, each a single post through
 * BankHttpService whose answer is passed on unchanged. The methods differ in endpoint, body and
 * extra headers: two add the ECIES header, and the three that change or reset a password add the
 * phone header. That header is worked out once, when the service is created, and then shared. No
 * answer is kept, so a second call posts again.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_USER } from '@data/utils/consts/user.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { AlertSettings } from '@domain/entities/customer/alert-setting';
import type { ChangePasswordRequest } from '@domain/entities/customer/change-password-request';
import type { Company } from '@domain/entities/customer/company';
import type { CustomerProfile } from '@domain/entities/customer/customer-profile';
import type { FaceCheckRequest } from '@domain/entities/customer/face-check';
import type {
  MailedCode,
  OtpGeneratorRequest,
  OtpValidationRequest,
  PasswordChanged,
  PreAuthCompany,
  PreAuthRequest,
  SecondFactor,
} from '@domain/entities/customer/second-factor';
import type { UpdateProfileRequest } from '@domain/entities/customer/update-profile-request';
import type { VktCheckRequest } from '@domain/entities/customer/vkt-check';
import type { CompanyRate, CompanyRateRequest } from '@domain/entities/exchange-rate/company-rate';
import { PlatformService } from '@infra/native/platform.service';
import { PLATFORM } from '@shared/utils/constants/platform.constants';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/**
 * Added by companyInfo and exchangeRate alone. Both share this object, so a change here reaches
 * both.
 */
const ECIES = { 'x-cipher-with': 'ecies' };

/** The signed-in user: profile, companies, codes, passwords and alerts. */
@Injectable({ providedIn: 'root' })
export class CustomerService {
  private readonly bank = inject(BankHttpService);
  /** Password changes know no web: whatever is not Android counts as iOS. */
  private readonly phone = {
    'Source-Browser-Code': (inject(PlatformService).android ? PLATFORM.android : PLATFORM.ios).code,
  };

  me(): Observable<ApiAnswer<CustomerProfile>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.me), null);
  }

  companyInfo(): Observable<ApiAnswer<Company[]>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.companyInfo), {}, ECIES);
  }

  /**
   * The result is in hasTokenActive; the arrival of an answer alone does not mean that the user
   * has a token.
   */
  hasToken(): Observable<ApiAnswer<{ hasTokenActive: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.hasToken), null);
  }

  /** Companies among which a user chooses while he signs in. */
  userPreAuth(request: PreAuthRequest): Observable<ApiAnswer<PreAuthCompany[]>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.userPreAuth), request);
  }

  userOtpGenerator(request: OtpGeneratorRequest): Observable<ApiAnswer<SecondFactor>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.userOtpGenerator), request);
  }

  /**
   * Takes no request, unlike userOtpGenerator, and answers with a MailedCode instead of a
   * SecondFactor.
   */
  doubleOtpGeneration(): Observable<ApiAnswer<MailedCode>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.doubleOtpGeneration), null);
  }

  /**
   * Callers have to read ok for the outcome, not take any answer as a pass.
   */
  otpValidation(request: OtpValidationRequest): Observable<ApiAnswer<{ ok: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.otpValidation), request);
  }

  biometricValidation(request: FaceCheckRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.biometricValidate), request);
  }

  /**
   * Shares its request and answer types with changePasswordWithToken, so the compiler does not
   * notice when a caller picks the wrong one of the two.
   */
  changePassword(request: ChangePasswordRequest): Observable<ApiAnswer<PasswordChanged>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.changePassword), request, this.phone);
  }

  changePasswordWithToken(request: ChangePasswordRequest): Observable<ApiAnswer<PasswordChanged>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.changePasswordWithToken), request, this.phone);
  }

  /**
   * Accepts any object, so the compiler checks none of its members and the caller answers for the
   * shape of the body.
   */
  resetPassword(request: object): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.resetPassword), request, this.phone);
  }

  updateProfile(request: UpdateProfileRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.updateProfile), request);
  }

  /**
   * Takes the same request type as updateProfile; only the endpoint differs.
   */
  updateProfileWhitoutToken(request: UpdateProfileRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.updateProfileWhitoutToken), request);
  }

  logincheckVKT(request: VktCheckRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.logincheck), request);
  }

  /**
   * ExchangeService.rateCompany has the same request and answer types, but takes its endpoint from
   * another group and sends no ECIES header.
   */
  exchangeRate(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.exchangeRate), request, ECIES);
  }

  /**
   * Reads the settings in the same type that updateConfigAlert takes. Sending this whole answer
   * back would compile, though only the changes belong there.
   */
  configAlert(): Observable<ApiAnswer<AlertSettings>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.configAlert), {});
  }

  /** Takes only the settings that changed. The message of the answer may hold simple markup. */
  updateConfigAlert(changes: AlertSettings): Observable<ApiAnswer<{ message: string }>> {
    return this.bank.post(apiUrl(ENDPOINT_USER.updateConfigAlert), changes);
  }
}
