import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditDetail, CreditList } from '@bank/credit/credit';
import { CREDIT_CONSULT_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';

interface ConsultedCredits {
  /** All credits of the company. */
  readonly inquiryResponse: ApiAnswer<CreditList>;
  readonly creditDetail: ApiAnswer<CreditDetail>;
  /** True when a payment has started from the credit's schedule. Its first page then goes back there. */
  readonly creditConsult: boolean;
}

/** What the pages that show a company's credits share. */
@Injectable({ providedIn: 'root' })
export class ConsultCreditData extends FlowData<ConsultedCredits> {
  protected readonly keys = CREDIT_CONSULT_DATA;
}
