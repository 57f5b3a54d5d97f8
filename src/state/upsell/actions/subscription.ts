/*
 * Builds the actions that buy a subscription, change its plan and clear what an attempt left
 * behind, and shares the URL, reply shape and record lookup that the schedule actions use too.
 * Requests lead to a setter on success, and failures of a purchase or a change of plan come
 * together in `setSubscriptionError`. The two differ in how a lost reply is handled: a change can
 * be looked up in the customer's record, while a purchase is marked as one that must not be taken
 * for repeatable and may end in doubt.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import { isSameId } from '@/utilities/text';
import { mayHaveArrived } from '../../apiErrors';
import type { ActionOf, Failure } from '../../contract';
import { inUserRecord } from '../../user/inUserRecord';
import type { SubscriptionModel } from '../../user/types';

/**
 * Known to the caller and passed around the request, because the setter receives nothing but the
 * reply and these fields.
 */
interface Bought {
  planTag?: string;
  /** Of the first delivery. */
  firstDate?: string;
  /** "applePay", "googlePay" or "credit-card": for the statistics. */
  paymentMethod?: string;
}

declare module '../../contract' {
  interface Actions {
    'upsell/CREATE_FLEX_SUBSCRIPTION_FETCHING': Fetching;
    'upsell/FLEX_SUBSCRIPTION_SET': { flex: SubscriptionModel } & Bought;
    'upsell/UPDATE_FLEX_SUBSCRIPTION_FETCHING': Fetching;
    'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': { flex: SubscriptionModel; planTag?: string };
    /** Of a new subscription, a change of plan or a change of day. */
    'upsell/FLEX_SUBSCRIPTION_ERROR': {
      /**
       * Kept as it was received; the doubt is told beside it, not within it.
       */
      error: Failure;
      /** The service may have created the subscription all the same. */
      isInDoubt?: boolean;
    };
    /** An attempt to subscribe begins or ends. It can take several requests. */
    'upsell/SET_SUBSCRIBING': { isSubscribing: boolean };
    'upsell/FLEX_SUBSCRIPTION_ERROR_CLEAR': {};
    'upsell/FLEX_SUBSCRIPTION_CLEAR': {};
    'upsell/FLEX_SUBSCRIPTION_UPDATE_CLEAR': {};
    /** The subscription editor has made all of its changes. */
    'upsell/FLEX_SUBSCRIPTION_SUCCESS': {};
  }
}

/**
 * Picked from the record's model, so a renamed field there shows up here as a type error.
 * `initial_cycle_date` is added by hand, as it belongs to the request and not to the picked
 * fields.
 */
export type SubscriptionBody = Pick<
  SubscriptionModel,
  | 'user_id'
  | 'card_id'
  | 'address_id'
  | 'terms_id'
  | 'subscription_type'
  | 'product_id'
  | 'send_notification'
  | 'delivery_day'
  | 'plan_frequency_id'
  | 'coupon_code'
> & { initial_cycle_date?: string };

/**
 * Just the id is checked. Code that reads other fields of the reply cannot rely on this shape for
 * them.
 */
export const subscriptionShape = shape.record({ id: shape.id });

/**
 * The base for the paths of a single subscription: the plan, the delivery day and the delivery
 * schedule are appended to it.
 */
export const subscriptionUrl = (subscriptionId: number): string =>
  `${config.apiBaseUrl}/subscription/${encodePathSegment(subscriptionId)}`;

/** For a change of a running subscription. */
export const inSubscription = (
  subscriptionId: number,
  isChanged: (subscription: SubscriptionModel) => boolean,
) =>
  inUserRecord(({ subscriptions }) =>
    subscriptions?.find((each) => isSameId(each.id, subscriptionId) && isChanged(each)),
  );

/**
 * Unlike the patches it has no `lookUp`, since there is no id yet to search for. `isIdempotent:
 * false` says that a second request could create a second subscription. The first date is taken
 * from the body, so the statistics and the service get the same one.
 */
export const createFlexSubscription = (
  body: SubscriptionBody,
  planTag?: string,
  paymentMethod?: string,
): ActionOf<'upsell/CREATE_FLEX_SUBSCRIPTION_FETCHING'> => ({
  type: 'upsell/CREATE_FLEX_SUBSCRIPTION_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/subscription`,
    verb: 'post',
    params: body,
    isIdempotent: false,
    reachesFar: true,
    expects: subscriptionShape,
    nextAction: setSubscription,
    nextActionParams: {
      planTag,
      paymentMethod,
      firstDate: body.initial_cycle_date,
    } satisfies Bought,
    // The doubt is added for a purchase alone. A failed change of plan or day uses
    // `setSubscriptionError` directly and leaves `isInDoubt` undefined.
    errorAction: (error) => ({ ...setSubscriptionError(error), isInDoubt: mayHaveArrived(error) }),
  },
});

/**
 * Dispatch `true` at the start and `false` at the end, also when a request in between fails: the
 * single requests do not end the attempt.
 */
export const setSubscribing = (isSubscribing: boolean): ActionOf<'upsell/SET_SUBSCRIBING'> => ({
  type: 'upsell/SET_SUBSCRIBING',
  isSubscribing,
});

/**
 * The second argument may be left out, in which case plan tag, payment method and date are
 * undefined on the action.
 */
export const setSubscription = (
  flex: SubscriptionModel,
  { planTag, paymentMethod, firstDate }: Bought = {},
): ActionOf<'upsell/FLEX_SUBSCRIPTION_SET'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_SET',
  flex,
  planTag,
  paymentMethod,
  firstDate,
});

/** Changes the plan of a subscription. */
export const updateFlexSubscription = (
  subscriptionId: number,
  planId: number,
  planTag?: string,
): ActionOf<'upsell/UPDATE_FLEX_SUBSCRIPTION_FETCHING'> => ({
  type: 'upsell/UPDATE_FLEX_SUBSCRIPTION_FETCHING',
  fetch: {
    url: `${subscriptionUrl(subscriptionId)}/plan/${encodePathSegment(planId)}`,
    verb: 'patch',
    expects: subscriptionShape,
    lookUp: inSubscription(subscriptionId, ({ product }) => isSameId(product?.id, planId)),
    reachesFar: true,
    nextAction: setSubscriptionUpdate,
    nextActionParams: { planTag } satisfies Bought,
    errorAction: setSubscriptionError,
  },
});

/**
 * Shares the `Bought` type but reads the tag alone: a payment method or first date passed here is
 * dropped.
 */
export const setSubscriptionUpdate = (
  flex: SubscriptionModel,
  { planTag }: Bought = {},
): ActionOf<'upsell/FLEX_SUBSCRIPTION_UPDATE_SET'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_UPDATE_SET',
  flex,
  planTag,
});

/**
 * Says nothing of which request failed, so a handler cannot tell a purchase from a change by the
 * type.
 */
export const setSubscriptionError = (
  error: Failure,
): ActionOf<'upsell/FLEX_SUBSCRIPTION_ERROR'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_ERROR',
  error,
});

/**
 * Names the error alone; the subscription and its update have clearing actions of their own.
 */
export const clearSubscriptionError = (): ActionOf<'upsell/FLEX_SUBSCRIPTION_ERROR_CLEAR'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_ERROR_CLEAR',
});

/** @public */
export const clearSubscriptionState = (): ActionOf<'upsell/FLEX_SUBSCRIPTION_CLEAR'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_CLEAR',
});

export const clearSubscriptionUpdateState =
  (): ActionOf<'upsell/FLEX_SUBSCRIPTION_UPDATE_CLEAR'> => ({
    type: 'upsell/FLEX_SUBSCRIPTION_UPDATE_CLEAR',
  });

/**
 * Dispatched separately, as one edit can consist of several requests:
 * `upsell/FLEX_SUBSCRIPTION_UPDATE_SET` reports a change of plan, not the end of the whole edit.
 */
export const updateFlexSubscriptionSuccess = (): ActionOf<'upsell/FLEX_SUBSCRIPTION_SUCCESS'> => ({
  type: 'upsell/FLEX_SUBSCRIPTION_SUCCESS',
});
