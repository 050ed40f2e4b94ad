/**
 * Keys of the values that the app stores on the phone. Never change one: installed apps already use it. The values are
 * in the protected storage unless a comment says otherwise. Most of them are deleted at sign-out.
 */
type StorageKeys = Record<string, string>;

/* Session and sign-in */
export const CHECK_FIRST_LOGIN = 'check_first_login';
export const KEY_PUBLIC = 'key_public';
/** Login request without its password, which is kept in memory only. */
export const LOGIN_INFO = 'login_info';
export const LOGIN_ID = 'login_id';
export const DOCUMENT_REMEMBER = 'document_remember';
/** Login answer before a company is chosen. */
export const TOKEN_TEMP = 'token_temp';
export const TOKEN = 'token';
/** Only through `EncryptionService`: the record is personal data. */
export const CUSTOMER = 'customer';
/** The key that encrypts `CUSTOMER` during the session. */
export const SESSION_ENCRYPTION_KEY = 'fx_yoi_ydwpobd_klnlobzany_yos_ckc_jhu';
/** The key with which operations are signed. */
export const SIGNING_KEY = 'cache_a2V5X3ZhbGlkYXRpb24=';
/** The last exchange. If the user enters the same again, the app asks whether that is intended. */
export const LAST_OPERATION_KEY = 'last_operation';
/** In the phone's preferences: operations with an unknown outcome. */
export const UNKNOWN_OUTCOMES = 'unknown_outcomes';
export const COMPANIES = 'companies';
export const PERMISSION = 'permission';
export const EMAIL_OTP = 'email_otp';
export const TWO_FACTOR_AUTH_INFO = 'twoFactorAuthInfo';
export const VALIDATE_MONEY_DEEP = 'validate_money_deep';
export const ONBOARDING_STATUS = 'onboarding_status';
/** In the phone's preferences, as the text "true" or "false". */
export const INACTIVEONB = 'inactiveONB';

export const SESSION = {
  hasDigitalToken: 'has_digital_token',
  /** The bank's number of this phone's token. */
  digitalTokenSerial: 'digital_token_serial',
  twoFactorAuth: 'two_factor_auth',
  errorTokenType: 'error_token_type',
  bannerActive: 'banner_active',
} as const satisfies StorageKeys;

/* Home */
export const EXCHANGE_RATE = 'exchange_rate';
export const COMPANY_SELECTED = 'company_selected';
export const COMPANY_SELECTED_HOME = 'company_selected_home';
export const COMPANY_SELECTED_RUC = 'company_selected_ruc';
export const TARGET = 'target';
export const PRODUCTS = 'products';
/** Number of the company's accounts in soles. */
export const CANT_PRODUCTSPEN = 'cant_products_pen';
export const SECURITY_MASK = 'securityMask';
export const VALIDATEPOPOVER = 'validatePopover';
export const VALIDATELOADPRODUCTS = 'validateLoadProducts';
export const VALIDATELINETURN = 'validateLineTurn';
/** In the phone's preferences, as the text "true" or "false". */
export const VALIDATEMODALCREDIT = 'validateModalCredit';
export const RESET_EXCHANGRE = 'reset_exchange';
export const VALIDA_EXCHANGE_RATE = 'valida_Exchange_Rate';
/** Suggestions, each with whether the user has answered it and seen it. */
export const SUGGESTIONS_MODAL_WAS_SHOWN = 'suggestions_modal_was_shown';

/** Lists of the discover tab. */
export const POPOVER = {
  listOffers: 'list_offers',
  listPromotions: 'list_promotions',
} as const satisfies StorageKeys;

/* Products, movements and account */
export const PRODUCT_DATA = {
  navigation: 'product_navigation',
  productType: 'product_type',
  navigationHome: 'navigation_home',
} as const satisfies StorageKeys;
export const PRODUCT_DETAIL = 'product_detail';
export const MOVEMENT_LIST_ID = 'movement_list_id';
export const MOVEMENT_DETAIL = 'movement_detail';
export const MOVEMENT_DATA = {
  initialNavigation: 'movement_initial_navigation',
  navigation: 'movement_navigation',
  navigationDetailStorage: 'movement_detail_navigation_Storage',
} as const satisfies StorageKeys;
export const VALUE_SLIDE = 'value_slide';
export const NAME_ACCOUNT = 'name_account';
export const EJECUTIVE = 'ejecutive';
export const CONFIG_ALERTS = 'configAlerts';

/* Digital token */
export const INFORM_TOKENS = 'informTokens';
export const TOKEN_TERMS_CONDITIONS = 'token_terms_and_conditions';
export const TOKEN_AUTO_UNASSIGN = 'token_auto_unassign';

/** Moving a user from the business card to document login. */
export const MIGRATION = {
  migrationForm: 'migration_form',
  migrationVkt: 'migration_vkt',
  migrationVktAux: 'migration_vkt_dataAux',
} as const satisfies StorageKeys;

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

/** Title of an error page, and where its buttons lead. */
export const ERROR_NAVIGATION = 'error_navigation';

/** What belongs to the phone: the end of a session spares these values, and all tabs of a browser share them. */
export const PHONE_KEYS = [
  SESSION.hasDigitalToken,
  SESSION.digitalTokenSerial,
  CHECK_FIRST_LOGIN,
  DOCUMENT_REMEMBER,
  SUGGESTIONS_MODAL_WAS_SHOWN,
  VALIDATEPOPOVER,
  SECURITY_MASK,
] as const;
