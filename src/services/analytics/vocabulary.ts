/**
 * Every string that the analytics, advertising and search-insights services report on. They are sent
 * letter for letter, oddities included: reports are built on them.
 */

/** Names under which the analytics service records events. */
export const eventCategories = {
  WEEKLY_SELECTION: 'weekly_selection',
  ORDER_STATUS: 'order_status',
  PRODUCT_RATING: 'product_ratings',
  SHOW_APP_RATINGS: 'show_app_ratings',
  CART: 'Cart',
  CHECKOUT: {
    PLACE_ORDER: 'place_order',
    ERROR: 'checkout_error',
    COUPON: 'checkout_coupon',
  },
  LOGIN: 'login',
  FORGOT_PASSWORD: 'forgot_password',
  PAYMENT_METHOD_INITIAL: 'payment_method_initial',
  PAYMENT_METHOD_CHANGE: 'payment_method_change',
  PAYMENT_SHEET_OPENED: 'payment_sheet_opened',
  PAYMENT_SET_ERROR: 'payment_set_error',
  FLEX_SIGNUP: 'flex_signup_new',
  FLEX_UPSELL: 'flex_upsell',
  FLEX_SUBSCRIPTION: 'flex_subscription',
  FLEX_SUBSCRIPTION_ERROR: 'flex_subscription_error',
  PLAN_TYPE_SELECTION: 'plan_option_change',
  DELIVERY_ADDRESS_ERROR: 'delivery_address_error',
  LOGIN_ERROR: 'login_error',
  PRESSABLE: 'pressable',
  ON_DEMAND_TOGGLE: 'on_demand_toggle',
  REACTIVATION: 'flex_reactivate',
  REACTIVATION_ERROR: 'flex_reactivate_error',
  PROMOTIONS: 'promotions',
} as const;

/** Values of the event parameter `event_action`. */
export const eventActions = {
  BUTTON_PRESS: 'on-press',
  DATE_SELECTION: 'date-selection',
  DATE_SELECTION_DELIVERY: 'date-selection-delivery',
  SKIP_WEEK: 'Skip',
  UNSKIP_WEEK: 'Unskip',
  SHOP_WEEK: 'Shop',
  PAYMENT_METHOD: 'payment_method',
  UNSKIP_MODAL: 'Unskip-modal',
  ORDER_STATUS: 'Track-order',
  SUBMIT: 'submit',
  SKIP: 'skip',
  Cart: 'Cart-Click',
  FORM_ERROR: {
    INVALID_POSTAL_CODE_FOR_DELIVERY: 'available_intial_cycles_for_postal_code_error',
  },
  CHECKOUT: {
    PLACE_ORDER: 'PlaceOrder-Click',
    ERROR: 'System',
    COUPON: {
      ON_DEMAND: {
        OPEN_COUPON_FIELD: 'on-demand-coupon-field-open',
        APPLY_COUPON: 'on-demand-coupon-apply',
        COUPON_ERROR: 'on-demand-coupon-error',
      },
    },
  },
  FORGOT_PASSWORD: {
    Error: 'submit-err',
  },
  FLEX_SUBSCRIPTION: {
    SAVE_SUBSCRIPTION: 'save-flex-subscription',
  },
  REACTIVATION: {
    PAYMENT_SUCCESS: 'reactivation-payment-success',
    COUPON_CHANGE: 'reactivation-coupon-change-click',
  },
  FLEX_UPSELL: {
    COUPON_CHANGE: 'flex-coupon-change-click',
    COUPON_ERROR: 'flex-coupon-error',
    COUPON_SUCCESS: 'flex-coupon-success',
    DEFAULT_COUPON_SUCCESS: 'flex-default-coupon-success',
    EDIT_PAYMENT_CLICK: 'flex-edit-payment-click',
    PAYMENT_SUCCESS: 'flex-payment-success',
    PAYMENT_SAVE_ERROR: 'flex-payment-save-error',
    SIGNUP_SUCCESS: 'flex-signup-success',
    SUBSCRIBE_CLICK: 'flex-subscribe-click',
    SUBSCRIBE_SUCCESS: 'flex-subscribe-success',
    REACTIVATION_SUCCESS: 'flex-reactivate-success',
    ADDRESS_SAVE_ERROR: 'flex-address-save-error',
  },
  PROMOTIONS: {
    SEND_FREEBOX_LEAD: 'send-freebox-lead',
  },
} as const;

/** Fixed values of `event_label`. */
export const eventLabels = {
  cartFlex: 'Modify delivery & payment (FLEX)',
  Checkout: {
    weekly: 'Confirmation_modal_FLEX',
    COUPON: {
      ON_DEMAND: {
        OPEN_COUPON_FIELD: 'Open coupon field',
        APPLY_COUPON: 'Apply coupon',
        COUPON_ERROR: 'Apply coupon error',
      },
    },
  },
  onDemandToggle: 'Enable on demand delivery',
} as const;

/** The payment method that payment events name. */
export const eventProperties = {
  APPLE_PAY: 'applePay',
  GOOGLE_PAY: 'googlePay',
  CREDIT_CARD: 'credit-card',
} as const;

/** Where a cart change started. */
export const eventOrigins = {
  Cart: 'cartScreen',
  ERROR: 'error',
  HOME: 'home-tab',
  L3: 'L3-page',
  PDP: 'Product-Detail-Page',
  RECOMMENDATIONS_CAROUSEL: 'cart-recommendations-carousel',
  REACTIVATION: 'reactivation',
  REWARDS: 'rewards',
} as const;

/** What a cart change did. */
export const cartEventTypes = {
  add: 'Add-Cart',
  increment: 'Increment',
  decrement: 'Decrement',
  remove: 'Remove-All',
} as const;

/** Methods of the search-insights service. */
export const AlgoliaEventTypes = {
  INIT: 'init',
  SET_USER_TOKEN: 'setUserToken',
  VIEW_PRODUCT: 'viewedObjectIDs',
  CLICK_PRODUCT: 'clickedObjectIDs',
  ADD_TO_CART: 'convertedObjectIDs',
  CLICK_PRODUCT_AFTER_SEARCH: 'clickedObjectIDsAfterSearch',
  ADD_TO_CART_AFTER_SEARCH: 'convertedObjectIDsAfterSearch',
} as const;

/** Event names that the search-insights service records. */
export const AlgoliaEventNames = {
  CLICK_PRODUCT: 'ClickProduct',
  CONVERSION_ADD_TO_CART: 'AddToCart',
  VIEW_PRODUCT: 'ViewProductPage',
  CLICK_PRODUCT_REMOVE_FROM_CART: 'RemoveFromCart',
} as const;
