/** What the app asks the content service for. Most values are keys of the slice. */
export const CMS_CONTENT_TYPES = {
  TRUSTPILOT_REVIEWS: 'trustPilot',
  UPSELL: 'upsell',
  REACTIVATION: 'reactivation',
  FOOTER: 'footer',
  WALLET: 'wallet',
  PRODUCT_TAGS: 'productTags',
  SPECIFICALLY_FOR_YOU: 'specificallyForYou',
  PROTEIN_LIST: 'proteinList',
  PLAN_CARD_COLLECTION: 'planCardCollection',
  NOTIFICATION_MESSAGING_SYSTEM: 'notificationMessagingSystem',
  SIGNUP_PAGE: 'signupPage',
  THANKYOU_PAGE: 'thankyou-page',
  SHOP_SIGNUP: 'shop-signup',
  REWARDS_SIGNUP: 'rewards-signup',
  ACCOUNT_SIGNUP: 'account-signup',
  CANCEL_BENEFITS_PAGE: 'cancel-benefits-page',
  WALLET_AND_OFFERS_PAGE: 'wallet-and-offers-page',
  GETTING_TO_KNOW_YOU: 'getting-to-know-you',
  FILTERS_AND_CATEGORIES_LIST: 'filtersAndCategoriesList',
  PLAN_L1_CATEGORY_COLLECTION: 'planL1CategoryCollection',
  MY_PLAN_CARDS: 'myPlanCards',
  SHARE_WITH_FRIENDS: 'shareWithFriends',
  GENERAL_MESSAGE_APP: 'generalMessageApp',
} as const;

/** Codes of fragments and pages, never keys of the slice. */
type ContentCode = 'shop-signup' | 'rewards-signup' | 'account-signup' | 'wallet-and-offers-page';

/** Kinds of content that keep one entry a source. */
export type SourcedContentType = 'signupPage' | 'getting-to-know-you' | 'upsell';

/** The sources of "upsell": the invitations for a newcomer and for a former subscriber. */
export type UpsellFragmentCode = 'upsell' | 'reactivation';

export type ContentType =
  | Exclude<(typeof CMS_CONTENT_TYPES)[keyof typeof CMS_CONTENT_TYPES], ContentCode>
  | 'profileSharePage';

/** Where a sign-up prompt stands. Questionnaire pages have their step code for a source. */
export const CMS_CONTENT_SOURCES = {
  INDEX: 'index',
  SHOP: 'shop',
  REWARDS: 'rewards',
  PROFILE: 'profile',
} as const;
