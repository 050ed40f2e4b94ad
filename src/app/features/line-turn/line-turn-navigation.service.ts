import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { LineTurnService } from '@bank/credit/line-turn.service';
import { ValidateLineTurnRequest } from '@bank/credit/validate-line-turn-request';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { TokenOfferService } from '@features/token/token-offer.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { DrawData } from './draw-data';

const FACE_CHECK_LOCKED = {
  title: 'Lo sentimos, por el momento no puedes realizar tu solicitud',
  message:
    'Superaste el límite de intentos para validar tu identidad. Por tu seguridad, podrás volver a intentar en 24 horas.',
};

/** Opens the pages of the credit line. */
@Injectable({ providedIn: 'root' })
export class LineTurnNavigationService {
  private readonly lineTurnService = inject(LineTurnService);
  private readonly tokenOffer = inject(TokenOfferService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(DrawData);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);

  /** Makes the checks first, and tells the user why there is no offer. Stops when the calling page is left. */
  async open(customer: CustomerProfile | null | undefined, companyId: string | undefined, visit: Visit): Promise<void> {
    await this.loading.show();
    const { accountsInSoles } = await this.company.read('accountsInSoles');
    if (accountsInSoles === 0) {
      await this.alertService.warn(MESSAGE_PAYMENT.validateAccountsLineTurn);
      return;
    }
    if (!(await this.tokenOffer.mayTry(FACE_CHECK_LOCKED))) return;
    // The page shows the stored offer, which may belong to another company.
    await this.data.forget('offer');
    try {
      const request = ValidateLineTurnRequest.createObjectDefault(customer, companyId);
      const offer = visit.isShown && (await visit.ask(this.lineTurnService.getValidate(request)));
      if (!offer) return await this.loading.dismiss();
      if (customer?.userType !== DOCUMENT_TYPE.dni.value) {
        await this.alertService.warn(MESSAGE_PAYMENT.validateDNILineTurn);
        return;
      }
      await this.data.keep({ offer });
      // The page offers the accounts of this company. Before a link, another flow may have chosen another one.
      await this.company.keep({ selected: companyId });
      await this.loading.dismiss();
      await this.router.navigateByUrl(lineTurnRoutesConst.lineTurnHome.fullPath);
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
    }
  }
}
