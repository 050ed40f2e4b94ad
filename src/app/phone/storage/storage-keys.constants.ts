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
export const sessionEncryptionKey = 'fx_yoi_ydwpobd_klnlobzany_yos_ckc_jhu';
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
/** @public The bank knows the name. No page needs the value: a reserved rate is released whenever its flow is left. */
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
/** @public The bank knows both names. No page needs the values: the store knows what to load again. */
export const RESET_PRODUCTS = 'reset_products';
/** @public */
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
