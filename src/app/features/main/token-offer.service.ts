import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { BiometricService } from '@data/services/biometric.service';
import type { CustomerProfile } from '@domain/entities/customer/customer-profile';
import { AnalitycUsecase } from '@domain/usecases/analityc.usecase';
import { AlertService } from '@shared/services/alert.service';
import { AlertType, type MessageEntry } from '@shared/services/alert.types';
import { GlobalHandleService } from '@shared/services/global-handle.service';
import { DOCUMENT_TYPE } from '@shared/utils/constants/document-type.constants';
import { MESSAGE_SESSION } from '@shared/utils/constants/message-session.constants';
import { tokenRoutesConst } from '@shared/utils/constants/routes/token-routes.constants';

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
      await this.alertService.dialogShow({ type: AlertType.warning, ...locked });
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
      await this.alertService.dialogShow({ type: AlertType.warning, ...MESSAGE_SESSION.twoFactorInvalidDcoument });
    }
  }
}
