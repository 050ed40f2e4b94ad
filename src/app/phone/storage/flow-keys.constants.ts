/*
 * Keys of the values that the pages of a flow share. They have a file of their own, because the first page doesn't need
 * them. Never change one: installed apps already use it.
 */
type StorageKeys = Record<string, string>;

/** Domestic transfers. */
export const TRANSFER_DATA = {
  initialNavigation: 'transfer_initial_navigation',
  navigation: 'transfer_navigation',
  transferType: 'transfer_type',
  thirdTransferType: 'third_transfer_type',
  destinationForm: 'transfer_destination_form',
  bank: 'transfer_destination_bank',
  beneficiary: 'transfer_destination_beneficiary',
  transferAmount: 'transfer_amount',
  amountForm: 'transfer_amount_form',
  chargeAccount: 'transfer_charge_account',
  destinyAccount: 'transfer_destiny_account',
  commission: 'transfer_commission',
  transferBeneficiary: 'transfer_beneficiary',
  exchangeRate: 'transfer_exchange_rate',
  /** A ticket for a better rate. No page stores one yet. */
  ticket: 'transfer_ticket',
  sendtype: 'transfer_send_type',
  frequent: 'transfer_frequent',
  transferData: 'transfer_data',
  transferDetailData: 'transfer_detail_data',
  trackerDetailData: 'tracker_data',
  historyChargeEconomicGroupId: 'transfer_history_charge_economic_group_id',
  historyChargeAccountId: 'transfer_history_charge_account_id',
  storageData: 'storage_data',
  TRANSFER_TC: 'transfer_tc',
} as const satisfies StorageKeys;

export const TRANSFER_ABROAD = {
  companyForm: 'company_form',
  beneficiaryForm: 'beneficiary_form',
  recipientForm: 'recipient_form',
  companyFormValid: 'company_form_valid',
  beneficiaryFormValid: 'beneficiary_form_valid',
  recipientFormValid: 'recipient_form_valid',
  exchangeRateAbroad: 'exchange_rate_abroad',
  saveReasonsAbroad: 'save_reasons_abroad',
  saveCurrenciesAbroad: 'save_currencies_abroad',
  transferAmountAbroad: 'transfer_amount_abroad',
  countries: 'countries',
  saveResponse: 'save_response',
  trackerDetail: 'tracker_detail',
  frequentDetail: 'frequent_detail',
  isFrequent: 'is_frequent',
} as const satisfies StorageKeys;

/** Service payments. */
export const PAYMENT_DATA = {
  initialNavigation: 'payment_initial_navigation',
  economicGroup: 'payment_economic_group',
  account: 'payment_account',
  company: 'payment_company',
  service: 'payment_service',
  debtorCode: 'payment_debtor_code',
  payments: 'payment_payments',
  paymentsTemp: 'payment_payments_temp',
  paymentsToPay: 'payment_payments_to_pay',
  totalToPay: 'payment_total_to_pay',
  description: 'payment_description',
  isPaymentWithoutData: 'payment_without_data',
  constancyData: 'payment_constancy_data',
  saveResponse: 'payment_save_response',
  errorConstancy: 'payment_error_constancy',
  trackerDetailData: 'payment_tracker_detail_data',
  paymentFrequentData: 'payment_frequent_data',
  frequents: 'payment_frequents',
  isFrequents: 'payment_isFrequents',
  frequentsError: 'payment_frequents_error',
  historyChargeEconomicGroupId: 'payment_history_charge_economic_group_id',
  historyChargeAccountId: 'payment_history_charge_account_id',
} as const satisfies StorageKeys;
export const PAY_TYPES_DATA = { data: 'pay_types_data' } as const satisfies StorageKeys;

/** Tax payments. */
export const SUNAT_DATA = {
  data: 'sunat_data',
  nps: 'sunat_nps',
  saveResponse: 'sunat_save_response',
  trackerDetailData: 'sunat_tracker_detail_data',
  historyChargeEconomicGroupId: 'sunat_history_charge_economic_group_id',
  historyChargeAccountId: 'sunat_history_charge_account_id',
  sunatDetailData: 'sunat_detail_data',
} as const satisfies StorageKeys;

/** Exchange between own accounts. */
export const EXCHANGE_RATE_DATA = {
  operation: 'exchange_rate_operation',
  startAmount: 'exchange_rate_start_amount',
  endAmount: 'exchange_rate_end_amount',
  inputClicked: 'exchange_rate_input_clicked',
  transactionCurrency: 'transaction_currency',
  updateStartAmountStatus: 'update_start_amount_status',
  ticket: 'exchange_rate_ticket',
  ticketValidation: 'exchange_rate_ticket_validation',
  companySelect: 'company_select',
  companyExchangeRate: 'exchange_rate_company_exchange_rate',
  genericExchangeRate: 'exchange_rate_generic_exchange_rate',
  chargeEconomicGroup: 'exchange_rate_charge_economic_group',
  destinyEconomicGroup: 'exchange_rate_destiny_economic_group',
  chargeAccount: 'exchange_rate_charge_account',
  destinyAccount: 'exchange_rate_destiny_account',
  description: 'exchange_rate_description',
  saveRequest: 'exchange_rate_save_request',
  saveResponse: 'exchange_rate_save_response',
  history: 'exchange_rate_history',
} as const satisfies StorageKeys;

export const AUTHORIZATION_DATA = {
  /** What the user does with the requests: "lock", "authorize" or "cancel". */
  authorizationType: 'authorization_type',
  authorizationSelected: 'authorization_selected',
  authorizationTypeSelected: 'authorizationTypeSelected',
  authorizationsResp: 'authorizations_resp',
} as const satisfies StorageKeys;

/* Credits */
export const CREDIT_CONSULT_DATA = {
  inquiryResponse: 'credit_consult_inquiry_response',
  creditDetail: 'credit_consult_credit_detail',
  creditConsult: 'credit_consult',
} as const satisfies StorageKeys;
export const CREDIT_PAYMENT_DATA = {
  inquiryResponse: 'credit_payment_inquiry_response',
  creditDetail: 'credit_payment_credit_detail',
  selectedQuotas: 'credit_payment_selected_quotas',
  chargeAccount: 'credit_payment_charge_account',
  totalToPay: 'credit_payment_total_to_pay',
  saveRequest: 'credit_payment_save_request',
  saveResponse: 'credit_payment_save_response',
} as const satisfies StorageKeys;
export const LINE_TURN_DATA = {
  initial: 'line_turn_initial',
  data: 'line_turn_data',
  saveResponse: 'line_turn_save_response',
} as const satisfies StorageKeys;
