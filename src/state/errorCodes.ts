/** The codes with which the service says what went wrong. */
export const ERROR_CODES = {
  GENERIC: 'generic',
  PAYMENT_FAILED: 'user-missing-payment-info',
  DELIVERY_DATE_UNAVAILABLE: 'delivery_date_unavailable',
  DELIVERY_DATE_UNAVAILABLE_FOR_TODAY: 'delivery_date_unavailable-for-today',
  /** The postal code is not served. */
  DELIVERY_PROMISE_ERROR: 'postal-code-provided-unsupported-for-delivery',
  UNSUPPORTED_STREET_ADDRESS: 'address-provided-unsupported-for-delivery',
  ITEM_UNAVAILABLE: 'item_exception',
  CARD_DECLINED: 'stripe-card-declined',
  CARD_DEAVTIVATED: 'stripe-customer-has-no-active-card',
  CARD_EXPIRED: 'expired_card',
  STRIPE_INVALID_ACCOUNT: 'stripe-invalid-account',
  LOST_CARD: 'lost_card',
  STOLEN_CARD: 'stolen_card',
  INCORRECT_CVC: 'incorrect_cvc',
  PROCESSING_ERROR: 'processing_error',
  INCORRECT_NUMBER: 'incorrect_number',
  INSUFFICIENT_BALANCE: 'insufficient_funds',
  INCORRECT_POSTAL_CODE: 'incorrect_postal_code',
  INCORRECT_LINE_1: 'incorrect_address_line1',
  COUPON_ALREADY_USED: 'dual-count-above-threshold',
  LIVE_MODE_TEST_CARD: 'live_mode_test_card',
  RESOURCE_MISSING: 'resource_missing',
  LEAD_ALREADY_REFERRED: 'lead-already-referred-by-user',
  INCORRECT_FUNDING_TYPE_PREPAID: 'incorrect_funding_type_prepaid',
} as const;

/** Another card is needed. */
export const CARD_REFUSALS: readonly string[] = [
  ERROR_CODES.PAYMENT_FAILED,
  ERROR_CODES.CARD_DECLINED,
  ERROR_CODES.CARD_DEAVTIVATED,
  ERROR_CODES.CARD_EXPIRED,
  ERROR_CODES.STRIPE_INVALID_ACCOUNT,
  ERROR_CODES.INSUFFICIENT_BALANCE,
];
