import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService, onlyWhen } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { COMPANY_RATE, type CompanyRate, type CompanyRateRequest, hasCompanyRate } from '@bank/exchange/company-rate';
import { PlatformService } from '@phone/platform.service';
import { PLATFORM } from '@shared/tables/platform.constants';
import { ALERT_SETTINGS, type AlertSettings } from './alert-setting';
import type { ChangePasswordRequest } from './change-password-request';
import type { Company } from './company';
import type { CustomerProfile } from './customer-profile';
import type { FaceCheckRequest } from './face-check';
import type {
  MailedCode,
  OtpGeneratorRequest,
  OtpValidationRequest,
  PasswordChanged,
  PreAuthCompany,
  PreAuthRequest,
  SecondFactor,
} from './second-factor';
import type { UpdateProfileRequest } from './update-profile-request';
import { ENDPOINT_USER } from './user.endpoints';
import type { VktCheckRequest } from './vkt-check';

const ECIES = { 'x-cipher-with': 'ecies' };

/** The signed-in user: profile, companies, codes, passwords and alerts. */
@Injectable({ providedIn: 'root' })
export class CustomerService {
  private readonly bank = inject(BankHttpService);
  /** Password changes have no code for the web: everything but Android counts as iOS. */
  private readonly phone = {
    'Source-Browser-Code': (inject(PlatformService).android ? PLATFORM.android : PLATFORM.ios).code,
  };

  me(): Observable<ApiAnswer<CustomerProfile>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.me), null, {});
  }

  /** A failure without its list: every account belongs to a company, and the home would say that there are none. */
  companyInfo(): Observable<ApiAnswer<Company[]>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.companyInfo), {}, needed([{ id: needed() }]), ECIES);
  }

  hasToken(): Observable<ApiAnswer<{ hasTokenActive: boolean }>> {
    return this.bank
      .send<{ hasTokenActive?: boolean }>(apiUrl(ENDPOINT_USER.hasToken), null)
      .pipe(map((answer) => ({ ...answer, data: { hasTokenActive: answer.data?.hasTokenActive === true } })));
  }

  /** Companies to choose from during sign-in. */
  userPreAuth(request: PreAuthRequest): Observable<ApiAnswer<PreAuthCompany[]>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.userPreAuth), request, [{}]);
  }

  userOtpGenerator(request: OtpGeneratorRequest): Observable<ApiAnswer<SecondFactor>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.userOtpGenerator), request, {});
  }

  doubleOtpGeneration(): Observable<ApiAnswer<MailedCode>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.doubleOtpGeneration), null, {});
  }

  /** Without `ok`, the profile has to tell whether the new password is valid. So that counts as a lost answer. */
  otpValidation(request: OtpValidationRequest): Observable<ApiAnswer<{ ok: boolean }>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.otpValidation), request, { ok: needed() });
  }

  biometricValidation(request: FaceCheckRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.biometricValidate), request);
  }

  changePassword(request: ChangePasswordRequest): Observable<ApiAnswer<PasswordChanged>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.changePassword), request, {}, this.phone);
  }

  changePasswordWithToken(request: ChangePasswordRequest): Observable<ApiAnswer<PasswordChanged>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.changePasswordWithToken), request, {}, this.phone);
  }

  resetPassword(request: object): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.resetPassword), request, this.phone);
  }

  updateProfile(request: UpdateProfileRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.updateProfile), request);
  }

  updateProfileWhitoutToken(request: UpdateProfileRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.updateProfileWhitoutToken), request);
  }

  logincheckVKT(request: VktCheckRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.logincheck), request);
  }

  exchangeRate(request: CompanyRateRequest): Observable<ApiAnswer<CompanyRate>> {
    return this.bank
      .read<CompanyRate>(apiUrl(ENDPOINT_USER.exchangeRate), request, COMPANY_RATE, ECIES)
      .pipe(onlyWhen(hasCompanyRate));
  }

  configAlert(): Observable<ApiAnswer<AlertSettings>> {
    return this.bank.read(apiUrl(ENDPOINT_USER.configAlert), {}, ALERT_SETTINGS);
  }

  /** Send only the changed settings. The message in the answer may contain simple markup. */
  updateConfigAlert(changes: AlertSettings): Observable<ApiAnswer<{ message?: string } | null>> {
    return this.bank.send(apiUrl(ENDPOINT_USER.updateConfigAlert), changes);
  }
}
