/*
 * Builds the actions that change when a running subscription delivers, and those that read the
 * possible frequencies. A change is a patch whose `lookUp` describes how the customer's record
 * looks once the change is made, and whose reply goes on as `flex` with what the caller passed
 * along. The day alone is changed through the path; day, frequency and first date together go as
 * parameters, with frequency 1 unless another is given. A change that includes a first date can
 * never be recognised in the record, as its test is then false.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import { isSameId } from '@/utilities/text';
import type { ActionOf, Failure } from '../../contract';
import type { SubscriptionModel } from '../../user/types';
import {
  inSubscription,
  setSubscriptionError,
  subscriptionShape,
  subscriptionUrl,
} from './subscription';

/**
 * What the caller knew about the press, kept for after the reply. It is not part of the record
 * that the service returns.
 */
interface ChosenDay {
  /**
   * Optional, as a weekday can be changed without a date being chosen.
   */
  selectedDeliveryDate?: string;
  /** "MONDAY" */
  weekday: string;
}

declare module '../../contract' {
  interface Actions {
    'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING': Fetching;
    'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET': {
      /**
       * The inner field has the same name as the outer one, so the date is read at
       * `flex.selectedDeliveryDate.selectedDeliveryDate` and the day at
       * `flex.selectedDeliveryDate.weekday`.
       */
      flex: SubscriptionModel & { selectedDeliveryDate: ChosenDay };
    };
    'upsell/UPDATE_FLEX_DELIVERY_SCHEDULE_FETCHING': Fetching;
    'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET': {
      /**
       * Passed through untouched from the caller, hence `unknown`.
       */
      flex: SubscriptionModel & { componentId?: unknown };
    };
    'upsell/FLEX_DELIVERY_SCHEDULE_ERROR': { error: Failure };
    'upsell/UPSELL_FREQUENCY_FETCHING': Fetching;
    'upsell/SET_UPSELL_FREQUENCY': { availableFrequencies: unknown };
    'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR': { error: Failure };
  }
}

/**
 * The weekday is compared exactly with `delivery_day`, so it must be spelled as in the record:
 * "Monday" would not match "MONDAY". The date is not sent to the service; it only travels on to
 * `setDeliveryDay`.
 */
export const updateSubscriptionDeliveryDay = (
  subscriptionId: number,
  weekday: string,
  selectedDeliveryDate?: string,
): ActionOf<'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING'> => ({
  type: 'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING',
  fetch: {
    url: `${subscriptionUrl(subscriptionId)}/delivery-day/${encodePathSegment(weekday)}`,
    verb: 'patch',
    expects: subscriptionShape,
    lookUp: inSubscription(subscriptionId, ({ delivery_day }) => delivery_day === weekday),
    reachesFar: true,
    nextAction: setDeliveryDay,
    nextActionParams: { selectedDeliveryDate, weekday } satisfies ChosenDay,
    errorAction: setDeliveryDayError,
  },
});

/**
 * Copies the subscription rather than adding to it, so the object of the reply stays as it was.
 */
export const setDeliveryDay = (
  subscription: SubscriptionModel,
  selectedDeliveryDate: ChosenDay,
): ActionOf<'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET'> => ({
  type: 'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET',
  flex: { ...subscription, selectedDeliveryDate },
});

/**
 * A failed change of day is reported as `upsell/FLEX_SUBSCRIPTION_ERROR`, the same type as a
 * failed purchase or change of plan. A failed change of the schedule has a type of its own.
 */
export const setDeliveryDayError = setSubscriptionError;

/** Changes the day, how often a box comes, and the date of the first one. @public */
export const updateSubscriptionDeliverySchedule = (
  subscriptionId: number,
  delivery_day: string,
  plan_frequency_id = 1,
  initial_cycle_date?: string,
  componentId?: string,
): ActionOf<'upsell/UPDATE_FLEX_DELIVERY_SCHEDULE_FETCHING'> => ({
  type: 'upsell/UPDATE_FLEX_DELIVERY_SCHEDULE_FETCHING',
  fetch: {
    url: `${subscriptionUrl(subscriptionId)}/delivery-schedule`,
    verb: 'patch',
    params: { delivery_day, plan_frequency_id, initial_cycle_date },
    expects: subscriptionShape,
    lookUp: inSubscription(
      subscriptionId,
      (held) =>
        held.delivery_day === delivery_day &&
        isSameId(held.plan_frequency_id, plan_frequency_id) &&
        // The record does not contain the first date.
        !initial_cycle_date,
    ),
    reachesFar: true,
    nextAction: setUpdatedDeliverySchedule,
    nextActionParams: componentId,
    errorAction: setDeliveryScheduleError,
  },
});

/**
 * The second argument is the bare id, not an object around it, matching `nextActionParams` in the
 * request. Both have to change together.
 */
export const setUpdatedDeliverySchedule = (
  subscription: SubscriptionModel,
  componentId?: unknown,
): ActionOf<'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET'> => ({
  type: 'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET',
  flex: { ...subscription, componentId },
});

export const setDeliveryScheduleError = (
  error: Failure,
): ActionOf<'upsell/FLEX_DELIVERY_SCHEDULE_ERROR'> => ({
  type: 'upsell/FLEX_DELIVERY_SCHEDULE_ERROR',
  error,
});

/** How often a subscription can deliver. */
export const fetchSubcriptionFrequencies = (): ActionOf<'upsell/UPSELL_FREQUENCY_FETCHING'> => ({
  type: 'upsell/UPSELL_FREQUENCY_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/subscription/frequency`,
    expects: shape.anything,
    nextAction: setSubscriptionFrequency,
    errorAction: setSubscriptionFrequencyError,
  },
});

/**
 * The reply is stored unchecked, since the request expects nothing particular of it.
 */
export const setSubscriptionFrequency = (
  availableFrequencies: unknown,
): ActionOf<'upsell/SET_UPSELL_FREQUENCY'> => ({
  type: 'upsell/SET_UPSELL_FREQUENCY',
  availableFrequencies,
});

export const setSubscriptionFrequencyError = (
  error: Failure,
): ActionOf<'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR'> => ({
  type: 'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR',
  error,
});
