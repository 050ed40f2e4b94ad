import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { BiometricService } from '@bank/customer/biometric.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';

/** Documents that name a person; only persons can have a digital token. */
const PERSONAL: readonly (number | undefined)[] = [
  DOCUMENT_TYPE.dni.value,
  DOCUMENT_TYPE.cex.value,
  DOCUMENT_TYPE.pex.value,
];

const TOKEN_LOCKED: MessageEntry = {
  title: 'Lo sentimos, por el momento no puedes afiliarte al Token Digital',
  message:
    'Superaste el límite de intentos de afiliación al Token. Por tu seguridad, no podrás afiliarte en máximo 24 horas.',
};

/** The last steps from an offer of the main area to the page that makes this phone the user's digital token. */
@Injectable({ providedIn: 'root' })
export class TokenOfferService {
  private readonly biometricService = inject(BiometricService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly analityc = inject(AnalitycUsecase);

  /**
   * Whether the bank lets the user prove who he is. If not, the user has been told why when this answers: `locked` says
   * it when it is not about the token.
   */
  async mayTry(locked = TOKEN_LOCKED): Promise<boolean> {
    try {
      const { data } = await firstValueFrom(this.biometricService.validate());
      if (!data.isLocked) return true;
      await this.alertService.warn(locked);
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
    return false;
  }

  async openAffiliation(customer?: CustomerProfile | null): Promise<void> {
    if (PERSONAL.includes(customer?.userType)) {
      this.analityc.tokenAffiliateStep1();
      await this.globalHandle.redirectTo(tokenRoutesConst.affiliation.fullPath);
    } else {
      await this.alertService.warn(MESSAGE_SESSION.twoFactorInvalidDcoument);
    }
  }
}
