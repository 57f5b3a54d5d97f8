import { config } from '@/services/config';
import { pathSegment } from '@/utilities/pathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import type { SubscriptionModel } from '../../user/types';
import {
  inSubscription,
  setSubscriptionError,
  subscriptionShape,
  subscriptionUrl,
} from './subscription';

interface ChosenDay {
  selectedDeliveryDate?: string;
  /** "MONDAY" */
  weekday: string;
}

declare module '../../contract' {
  interface Actions {
    'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING': Fetching;
    'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET': {
      flex: SubscriptionModel & { selectedDeliveryDate: ChosenDay };
    };
    'upsell/UPSELL_FREQUENCY_FETCHING': Fetching;
    'upsell/SET_UPSELL_FREQUENCY': { availableFrequencies: unknown };
    'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR': { error: Failure };
  }
}

export const updateSubscriptionDeliveryDay = (
  subscriptionId: number,
  weekday: string,
  selectedDeliveryDate?: string,
): ActionOf<'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING'> => ({
  type: 'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING',
  fetch: {
    url: `${subscriptionUrl(subscriptionId)}/delivery-day/${pathSegment(weekday)}`,
    verb: 'patch',
    expects: subscriptionShape,
    lookUp: inSubscription(subscriptionId, ({ delivery_day }) => delivery_day === weekday),
    nextAction: setDeliveryDay,
    nextActionParams: { selectedDeliveryDate, weekday } satisfies ChosenDay,
    errorAction: setDeliveryDayError,
  },
});

export const setDeliveryDay = (
  subscription: SubscriptionModel,
  selectedDeliveryDate: ChosenDay,
): ActionOf<'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET'> => ({
  type: 'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET',
  flex: { ...subscription, selectedDeliveryDate },
});

export const setDeliveryDayError = setSubscriptionError;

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
