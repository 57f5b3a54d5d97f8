import type { NavigatorScreenParams } from '@react-navigation/native';
import type { RecipeStep } from './recipeStep';

/**
 * Every route of the app with the parameters that its callers pass. Parameters may carry functions:
 * they never reach an address or storage.
 */

type None = undefined;

export interface HomeScreenProps {
  /** The delivery day of the subscription has just been changed. */
  isDeliveryDayChanged?: boolean;
  toast?: { show: boolean; text: string; type?: 'success' | 'error' | 'info' };
  /** A code for the offer to a former subscriber. */
  reactivationCoupon?: string;
}

export type HomeStackParams = {
  Home: { homeScreenProps?: HomeScreenProps } | None;
};

export type MyMenuStackParams = {
  MyMenu:
    | {
        /** The week or the order on its way to show; null goes back to the selected week. */
        arrivingDeliveryDate?: string | null;
        /** Its place in the carousel, which tells two orders of one day apart. */
        selectedBoxIndex?: number;
        toast?: { show: boolean; text: string; type?: 'success' | 'error' | 'info' };
      }
    | None;
  MyMenuProductSelection: { initialCategory?: string } | None;
  Filters: {
    selectedDeliveryDate: string;
    /** The `filters` text of the products that the search field suggests. */
    readyToCookFilter?: string;
    useMyMenuFilters?: boolean;
  };
  L2Category: { L1CategoryCode?: string; L1Slug?: string; walkTheStoreEnabled?: boolean };
  L2Selection: {
    L2CategoryName: string;
    L2CategoryCode: string;
    L1CategoryCode: string;
    walkTheStoreEnabled?: boolean;
  };
  ManageFutureDeliveries: None;
};

export type RewardsStackParams = {
  Rewards: None;
  UnifiedReferral: None;
  ShareWithFriends: None;
};

export type AccountStackParams = {
  UserAccount: None;
  UserPayment:
    | {
        directToEditScreen?: boolean;
        isAddressValidation?: boolean;
        /** Saves the card and subscribes with it. No page asks for that: the reactivation has its own. */
        isReactivation?: boolean;
        /** Called after the page has closed: the card is on file, or "Cancel" was pressed. */
        onClosed?: () => void;
      }
    | None;
  UserProfile: None;
  Wallet: None;
  PastDeliveries: None;
  UserSubscriptions: None;
  Settings: None;
  GiftCard: None;
  ChangeDeliveryAddress: None;
  Delivery: None;
  EditFlexSubscription: None;
  PrivacySettings: None;
  CancelSubscriptionBenefits: None;
  CancelSubscriptionReasons: None;
  DeleteAccountConfirmationModal: None;
  CancellationConfirmationModal: None;
  Reactivation: None;
  ReactivationPlanSelection: None;
  ReactivationUpdatePayment: { directToEditScreen?: boolean; isAddressValidation?: boolean } | None;
  ReactivationUpdateAddress: None;
  ReactivationSuccess: None;
  DeleteAccountModal: None;
  RescheduleModal: {
    newDeliveryDay: string;
    currentDeliveryDate: string;
    newDeliveryDate: string;
    /** `onFailure` is called when the day could not be saved. */
    handleDayChange: (onFailure: () => void) => void;
  };
  Support: None;
};

export type TabParams = {
  HomeTab: NavigatorScreenParams<HomeStackParams> | None;
  MyMenuTab: NavigatorScreenParams<MyMenuStackParams> | None;
  RewardsTab: NavigatorScreenParams<RewardsStackParams> | None;
  AccountTab: NavigatorScreenParams<AccountStackParams> | None;
};

/** What callers know of a product when they open it: all of it or a part. */
export interface ProductDetailParams {
  productSKU?: string;
  productType?: string;
  productName?: string;
  deliveryDate?: string;
  productDeliveryDate?: string;
  proteinImageForOverlay?: { url?: string | null } | null;
  /** What was pressed in the sheet: the SKU of a protein, or in an older week of a variant. */
  pressedSku?: string;
  /** Off where a meal is looked at that is not in a box of the customer's. */
  showAddToCartButton?: boolean;
  isPriceHidden?: boolean;
  showCartButton?: boolean;
}

export interface WebViewParams {
  title?: string;
  uri?: string;
  /** "POST" sends `body` as a form with the identity token; any other method has no body. */
  requestType?: string;
  body?: string;
  header?: Readonly<Record<string, string>>;
  /** No address but `uri` may load. */
  isPreventNavigation?: boolean;
}

/** A page of the sign-up questionnaire, or what follows the last. */
type SignupStep = `getting-to-know-you-step-${0 | 1 | 2 | 3 | 4 | 5 | 6}` | 'createAccount';

export type RootParams = {
  MainTabs: NavigatorScreenParams<TabParams> | None;
  Login:
    | {
        /** The address that the form begins with. */
        email?: string;
      }
    | None;
  Upsell: None;
  ForgotPassword: None;
  CalendarOverlayModal:
    | {
        /** Whose dates can be chosen. */
        postalCode?: string;
        currentlySelectedDate?: string;
        /** Hears of the choice once it is confirmed: "2024-01-08" and "MONDAY". */
        updateDeliveryInfo?: (choice: { date: string; day: string }) => void;
      }
    | None;
  Cart: { sourceSKU?: string } | None;
  Checkout: { title?: string; deliveryDate?: string } | None;
  ProductDetail: ProductDetailParams;
  Recipe: { steps: readonly RecipeStep[]; isAlgoliaV3?: boolean };
  UpdateApp: None;
  DeliveryConfirmation:
    | {
        nextStep?: SignupStep;
        /** The one with which the visitor went on last time, though it could not be checked. */
        postalCode?: string;
        keepPostalCode?: (postalCode: string) => void;
        setCurrentSignupStep?: (step: SignupStep) => void;
        setParentPlan?: (parentPlan: 'Ready-to-cook' | 'Ready-to-eat') => void;
      }
    | None;
  DeliveryDateModal: None;
  RatingsConfirmationModal: None;
  ConfirmationModal: { deliveryDate?: string } | None;
  UpsellModal: None;
  UnskipModal: None;
  SkipWeekModal: {
    deliveryDate: string;
    cartId?: number | string;
    userId: number;
    /** Leads to where day, box size and plan are changed. */
    handleOverlayNavigation?: () => void;
    /** The weeks that have a cart. */
    userDeliveryDates?: readonly { deliveryDate: string }[];
  };
  DualAccountModal: None;
  EditDelivery: None;
  EditCheckoutPayment: None;
  /** The account's page of the card, over a form whose change waits for it. */
  UserPayment: AccountStackParams['UserPayment'];
  EnablePermissions: None;
  WebView: WebViewParams;
};
