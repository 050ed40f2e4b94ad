/** Credits of a company. */
export const ICreditPaymentInquiryRequest = {
  // Each call returns a new object that starts at page 1, so one caller's paging can't affect
  // another's.
  createObjectDefault: (companyID?: string) => ({
    companyID,
    product: 'ALL',
    searchType: 'STATUS',
    nextCreditNumber: '',
    page: 1,
  }),
};
/**
 * Derived from the builder above, so a member added there also becomes part of the request type.
 */
export type ICreditPaymentInquiryRequest = ReturnType<typeof ICreditPaymentInquiryRequest.createObjectDefault>;

interface ConsultedCredit {
  readonly data?: { readonly creditNumber: string } | null;
}

/** One credit with its quotas. */
export const ICreditPaymentCreditDetailRequest = {
  // `creditNumber` is undefined without a credit or its `data`; `CreditPaymentService` accepts
  // only a string.
  createObjectDefault: (companyID?: string, credit?: ConsultedCredit | null) => ({
    companyID,
    operationType: '',
    creditNumber: credit?.data?.creditNumber,
  }),
};
export type ICreditPaymentCreditDetailRequest = ReturnType<
  typeof ICreditPaymentCreditDetailRequest.createObjectDefault
>;
