import { getDay } from '@/formatting/weekdays';
import { isFresh } from '@/utilities/isFresh';
import { isSameId } from '@/utilities/text';
import { getErrorFromResponse } from '../apiErrors';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { LONGEST_RECORD_LAG } from '../lags';
import type { BillingAddress } from './actions';
import {
  bare,
  formatAddressToCamelCase,
  getLatestUserAddress,
  isUnsupportedPostalCodeError,
} from './address';
import { withArea, type DeliveryAreas } from './deliveryArea';
import { hasJustJoined } from './isPlanUnknown';
import { deliveryDaysOf, toUserModel, withRenewedDates } from './loadedUser';
import { contactOf } from './profileFields';
import type { AddressModel, UserModel } from './types';

declare module '../contract' {
  interface RootState {
    userReducer: UserState;
  }
}

/** A small record with its own request: its state, what came of it, or the failure. */
type Requested<Reply = {}> = { state: RequestState; error?: Failure | null } & Partial<Reply>;

export interface UserState {
  /** Of the latest request about the user, as is `error`. */
  state: RequestState;
  /** A text for what the person is told, else the failure. */
  error?: string | Failure | null;
  user?: UserModel;
  /** The subscription or the place was changed, and `user` was not read since. */
  isOutdated?: boolean;
  /** They have just subscribed or cancelled, and no record has told of it since. */
  isPlanAwaited?: boolean;
  /** When they signed up or subscribed. */
  joinedAt?: number;
  /** When they saved their contact details or address. */
  savedAt?: number;
  /**
   * Whether `user` has been read in this run: false once that has failed, and absent until it has been
   * tried. A start brings back the last record, and other requests go on changing `state`.
   */
  isLoaded?: boolean;
  /** The default address. Its `state` and `error` are those of the last save. */
  address?: AddressModel & { state?: RequestState; error?: Failure };
  /** Absent until the identity is known. */
  isAnonymous?: boolean;
  isLoggingOut: boolean;
  /** Decimal dollars; empty until known. */
  storeCredit: string;
  /** Of the last read of the credit. It says nothing of the record, which has a `state` of its own. */
  storeCreditState?: RequestState;
  billingAddress?: BillingAddress;
  /** Whether one was given since the state was cleared. */
  billingAddressState?: RequestState;
  /** What we know of the places that the service was asked about. */
  deliveryAreas?: DeliveryAreas;
  /**
   * The first delivery date of the subscription and its English weekday, as last bought or changed. What is
   * only chosen yet stands in the purchase.
   */
  deliveryDate?: string;
  deliveryDay?: string;
  notificationPermission?: Requested<{ permissionStatus: unknown }>;
  appReview?: { isAppReviewed?: boolean; cartCounter?: number; skipUnskipCounter?: number };
  cancellation?: Requested;
  joinWaitlist?: Requested<{ waitlist: unknown }>;
  additionalUserInfo?: unknown;
}

const initialState: UserState = { state: STATES.DEFAULT, storeCredit: '', isLoggingOut: false };

const fetching = (state: UserState): UserState => ({ ...state, state: STATES.FETCHING });

const failed = (state: UserState, { error }: { error: string | Failure }): UserState => ({
  ...state,
  state: STATES.ERROR,
  error,
});

const onDate = (deliveryDate?: string, deliveryDay?: string) => ({
  deliveryDate,
  deliveryDay: deliveryDay || getDay(deliveryDate, 'en'),
});

const outdated = (state: UserState): UserState => ({ ...state, isOutdated: true });

/**
 * The record with these fields; the same one when it has them already, so that nobody draws anew. They
 * never make a new record: it would pass for one that has loaded.
 */
const withFields = (state: UserState, fields: Partial<UserModel>): UserState =>
  !state.user ||
  Object.entries(fields).every(([name, value]) => state.user?.[name as keyof UserModel] === value)
    ? state
    : { ...state, user: { ...state.user, ...fields } };

export const userReducer = createReducer<UserState>(initialState, {
  'user/FETCHING': fetching,
  'user/SET': (state, { user }) => {
    const isLate = hasJustJoined(state);
    // Without its weeks the customer would read that no delivery is planned.
    const tellsOfPlan = isFlexSubscriber(user) && !!user.carts?.length;
    // What they have just saved counts for a minute, also once the request layer takes an older record: what is
    // bought goes to this address.
    const hasJustSaved = isFresh(state.savedAt, LONGEST_RECORD_LAG);
    const isContactKept = hasJustSaved && !!state.user?.first_name;
    const isAddressKept = hasJustSaved && state.address?.state === STATES.SUCCESS;
    return {
      ...state,
      state: STATES.SUCCESS,
      user: toUserModel(isContactKept ? { ...user, ...contactOf(state.user) } : user),
      isOutdated: undefined,
      isPlanAwaited: (isLate && state.isPlanAwaited && !tellsOfPlan) || undefined,
      // A customer whose token is older than their record is answered like a guest.
      isLoaded: state.isAnonymous !== false || !!user.id || (isLate ? undefined : false),
      address: isAddressKept
        ? state.address
        : formatAddressToCamelCase(getLatestUserAddress(user.addresses)),
    };
  },
  'signup/SET_USER_CREATED': (state) => ({ ...state, joinedAt: Date.now() }),
  'user/ERROR': (state, action) => ({
    ...failed(state, action),
    isLoaded: !state.isPlanAwaited && (state.isLoaded ?? false),
  }),
  'upsell/FLEX_SUBSCRIPTION_SET': (state, { firstDate }) => ({
    ...outdated(state),
    ...onDate(firstDate),
    isPlanAwaited: !isFlexSubscriber(state.user),
    joinedAt: Date.now(),
  }),
  // The whole record follows. Whoever opens the editor before that would find their former plan chosen.
  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': (state, { flex }) =>
    withFields(state, {
      subscriptions: state.user?.subscriptions?.map((held) =>
        isSameId(held.id, flex.id) ? { ...held, ...flex } : held,
      ),
    }),
  'upsell/FLEX_SUBSCRIPTION_SUCCESS': outdated,
  'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET': outdated,
  'location/SET': (state, { reFetchUser }) => (reFetchUser ? outdated(state) : state),
  'user/ANONYMOUS/SET': (state, { userAnonymous }) => ({
    ...state,
    isAnonymous: userAnonymous,
    // The record of a guest says nothing about that of the customer who has signed in.
    isLoaded: userAnonymous ? state.isLoaded : undefined,
  }),
  'user/SET_LOGGING_OUT': (state, { isLoggingOut }) => ({ ...state, isLoggingOut }),
  'user/CLEAR': () => initialState,
  'user/CLEAR_USER_ERROR': (state) => ({ ...state, error: null }),
  'user/RESET_ERROR': (state) => ({ ...state, error: null, state: STATES.DEFAULT }),

  'user/UPDATE/FETCHING': (state) => ({
    ...state,
    user: { ...state.user, state: STATES.FETCHING },
  }),
  'user/SET_UPDATE': (state, { user }) => ({
    ...state,
    state: STATES.DEFAULT,
    savedAt: Date.now(),
    user: { ...state.user, ...contactOf(user), state: STATES.SUCCESS },
  }),
  // The button that saves the profile waits for the record's own state.
  'user/UPDATE_ERROR': (state, action) => ({
    ...failed(state, action),
    user: { ...state.user, state: STATES.ERROR },
  }),

  'user/SET_DELIVERY_DATES': (state, { user }) => ({
    ...state,
    state: STATES.DEFAULT,
    user: state.user && withRenewedDates(state.user, user),
  }),
  'user/SET_EARLEIST_DELIVERY_DATES': (state, { earliest, postalCode }) => {
    const { available_delivery_days, earliest_delivery_date } = earliest;
    const said = { available_delivery_days, earliest_delivery_date };
    const deliveryAreas = withArea(state, postalCode, said);
    const answered = { ...state, state: STATES.DEFAULT, deliveryAreas };
    // The days of an address that was only typed are not the customer's.
    if (postalCode && bare(postalCode) !== bare(state.user?.default_postal_code)) return answered;
    const user = { ...state.user, ...said };
    return {
      ...answered,
      user: { ...user, delivery_days: deliveryDaysOf(user), state: STATES.SUCCESS },
    };
  },
  'user/SET_EARLIEST_DATE_ERROR/ERROR': failed,
  'user/AVAILABLE_CYCLE_DATES_FETCHING': (state, { postalCode }) => ({
    ...fetching(state),
    error: null,
    deliveryAreas: withArea(state, postalCode, { state: STATES.FETCHING }),
  }),
  'user/SET_AVAILABLE_CYCLE_DATES': (state, { availableCycleDates, readAt, postalCode }) => ({
    ...state,
    state: STATES.SUCCESS,
    deliveryAreas: withArea(state, postalCode, {
      state: STATES.SUCCESS,
      isServed: true,
      readAt,
      availableCycleDates: availableCycleDates.map((cycle) => ({
        ...cycle,
        delivery_day: getDay(cycle.delivery_date),
      })),
    }),
  }),
  'user/SET_AVAILABLE_CYCLE_DATE/ERROR': (state, { error: failure, postalCode }) => {
    const error = getErrorFromResponse(failure);
    const isRefused = isUnsupportedPostalCodeError(error);
    return {
      ...state,
      state: STATES.ERROR,
      error,
      deliveryAreas: withArea(state, postalCode, {
        state: STATES.ERROR,
        readAt: undefined,
        ...(isRefused && { isServed: false, availableCycleDates: [] }),
      }),
    };
  },
  'user/SET_DELIVERY_DAY': (state, { deliveryDate, deliveryDay }) => ({
    ...state,
    ...onDate(deliveryDate, deliveryDay),
  }),
  'user/USER_CARTS/FETCHING': fetching,
  'user/SET_USER_CARTS': (state, { userCarts }) => ({
    ...state,
    state: STATES.SUCCESS,
    user: { ...state.user, carts: userCarts.carts },
  }),
  // A press that comes before the carts are read again must not go to the one that the skip has ended.
  'delivery/UNSKIP_WEEK_SUCCESS': (state, { cart, params }) =>
    withFields(state, {
      carts: state.user?.carts?.map((each) =>
        each.delivery_date === params.delivery_date ? { ...each, id: cart.id ?? each.id } : each,
      ),
    }),

  'user/USER_ADDRESS_SET/FETCHING': (state) => ({
    ...state,
    address: { ...state.address, state: STATES.FETCHING },
  }),
  'user/USER_ADDRESS_SAVE': (state, { address }) => ({
    ...state,
    savedAt: Date.now(),
    address: { ...formatAddressToCamelCase(address), state: STATES.SUCCESS },
  }),
  // The stored address stays: the next try has to name it.
  'user/USER_ADDRESS_ERROR/ERROR': (state, { error }) => ({
    ...state,
    address: { ...state.address, state: STATES.ERROR, error },
  }),
  'user/SET_BILLING_ADDRESS': (state, { billingAddress }) => ({
    ...state,
    billingAddress,
    billingAddressState: STATES.SUCCESS,
  }),
  'user/CLEAR_BILLING_ADDRESS_FETCH_STATE': (state) => ({
    ...state,
    billingAddressState: STATES.DEFAULT,
  }),

  'user/NOTIFICATION_PERMISSION_TOKEN/FETCHING': (state) => ({
    ...state,
    notificationPermission: { state: STATES.FETCHING },
  }),
  'user/SET_NOTIFICATION_PERMISSION_STATUS': (state, { permissionStatus }) => ({
    ...state,
    notificationPermission: { state: STATES.SUCCESS, permissionStatus },
  }),
  'user/SET_NOTIFICATION_PERMISSION/ERROR': (state, { error }) => ({
    ...state,
    notificationPermission: { state: STATES.ERROR, error },
  }),

  'user/USER_APP_REVIEW': (state) => ({
    ...state,
    appReview: { ...state.appReview, isAppReviewed: true },
  }),
  'user/SET_CART_COUNTER': (state, { cartCounter }) => ({
    ...state,
    appReview: { ...state.appReview, cartCounter },
  }),
  'user/SET_SKIP_UNSKIP_COUNTER': (state, { skipUnskipCounter }) => ({
    ...state,
    appReview: { ...state.appReview, skipUnskipCounter },
  }),

  'user/STORE_CREDIT/FETCHING': (state) => ({ ...state, storeCreditState: STATES.FETCHING }),
  'user/SET_STORE_CREDIT': (state, { storeCredit }) => ({
    ...state,
    storeCreditState: STATES.SUCCESS,
    storeCredit,
  }),
  'user/SET_STORE_CREDIT_ERROR/ERROR': (state) => ({ ...state, storeCreditState: STATES.ERROR }),
  'user/EXTRA_USER_INFO/FETCHING': fetching,
  'user/SET_EXTRA_USER_INFO': (state, { additionalUserInfo }) => ({
    ...state,
    state: STATES.SUCCESS,
    additionalUserInfo,
  }),
  'user/SET_EXTRA_USER_INFO_ERROR/ERROR': failed,

  'user/CANCEL_USER_SUBSCRIPTION_FETCHING': (state) => ({
    ...state,
    cancellation: { state: STATES.FETCHING },
  }),
  'user/SET_CANCEL_USER_SUBSCRIPTION': (state) => ({
    ...outdated(
      withFields(state, { subscriptions: [], scheduled_subscription_ids: [], carts: [] }),
    ),
    isPlanAwaited: true,
    joinedAt: undefined,
    cancellation: { state: STATES.DEFAULT },
  }),
  'user/SET_CANCEL_USER_SUBSCRIPTIONE/ERROR': (state) => ({
    ...state,
    cancellation: { state: STATES.ERROR },
  }),

  'user/JOIN_WAITLIST/FETCHING': (state) => ({
    ...state,
    joinWaitlist: { state: STATES.FETCHING },
  }),
  'user/SET_JOIN_WAITLIST': (state, { waitlist }) => ({
    ...state,
    joinWaitlist: { state: STATES.SUCCESS, waitlist },
  }),
  'user/JOIN_WAITLIST_ERROR/ERROR': (state, { error }) => ({
    ...state,
    joinWaitlist: { state: STATES.ERROR, error },
  }),
  'user/CLEAR_JOIN_WAITLIST': (state) => ({
    ...state,
    joinWaitlist: { state: STATES.DEFAULT, error: null },
  }),

  'user/UPDATE/SELECTED_WEEK_NUMBER': (state, { index }) =>
    withFields(state, {
      selectedWeekNumber: (state.user?.delivery_date_week_number ?? 0) + index,
    }),
  'user/UPDATE/SELECTED_WEEK_NUMBER_TO_DEFAULT': (state) =>
    withFields(state, { selectedWeekNumber: state.user?.delivery_date_week_number }),
  'user/SET_USER_PLAN_CATALOG': (state, { userPlanForCatalog }) =>
    withFields(state, { userPlanForCatalog }),
});
