import type { CustomerProfile } from '@bank/customer/customer-profile';
import { ICreditPaymentInquiryRequest } from './credit-payment-request';

/** Asks whether the user may draw on the company's credit line. */
export const ValidateLineTurnRequest = {
  createObjectDefault: (
    customer: Pick<CustomerProfile, 'userType' | 'numberDocument'> | null | undefined,
    companyId?: string,
  ) => ({
    identityType: customer?.userType,
    identityNumber: customer?.numberDocument,
    creditRequestDto: { ...ICreditPaymentInquiryRequest.createObjectDefault(companyId), isChannelApp: true },
  }),
};
export type ValidateLineTurnRequest = ReturnType<typeof ValidateLineTurnRequest.createObjectDefault>;
