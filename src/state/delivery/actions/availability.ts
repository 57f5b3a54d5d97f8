/*
 * Builds the actions that ask what deliveries a postal code can get and that carry the answer.
 * `fetchEarliestDeliveryDate` describes the request, and its `fetch` record names the creators for
 * the answer and the failure. Whether ready-to-eat meals are possible is an action of its own,
 * with no request here: the caller brings the result.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'delivery/FETCH_EARLIEST_DELIVERY_DATE_FETCHING': Fetching;
    'delivery/SET_EARLIEST_DELIVERY_DATE_SUCCESS': { earliestDeliveryDate: EarliestDeliveryDate };
    'delivery/SET_EARLIEST_DELIVERY_DATE_ERROR': { error: Failure };
    'delivery/SET_VALID_FOR_HEAT_EAT': { validForHeatEat: boolean };
  }
}

/** What the service says about deliveries to a postal code, kept as received. */
export interface EarliestDeliveryDate {
  province_code: string;
  /**
   * Only `province_code` is demanded of the reply by `expects` below. This and the list of days
   * may be missing, so readers have to allow for that.
   */
  earliest_delivery_date?: string;
  available_delivery_days?: readonly string[];
}

/**
 * The postal code goes into the query just as it is passed in; nothing here trims it or changes
 * its case.
 */
export const fetchEarliestDeliveryDate = (
  postalCode: string,
): ActionOf<'delivery/FETCH_EARLIEST_DELIVERY_DATE_FETCHING'> => ({
  type: 'delivery/FETCH_EARLIEST_DELIVERY_DATE_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/delivery/earliest-date`,
    params: { postal_code: postalCode },
    isAskedByHand: true,
    expects: shape.record({ province_code: shape.text }),
    nextAction: setEarliestDeliveryDate,
    errorAction: setEarliestDeliveryDateError,
  },
});

export const setEarliestDeliveryDate = (
  earliestDeliveryDate: EarliestDeliveryDate,
): ActionOf<'delivery/SET_EARLIEST_DELIVERY_DATE_SUCCESS'> => ({
  type: 'delivery/SET_EARLIEST_DELIVERY_DATE_SUCCESS',
  earliestDeliveryDate,
});

export const setEarliestDeliveryDateError = (
  error: Failure,
): ActionOf<'delivery/SET_EARLIEST_DELIVERY_DATE_ERROR'> => ({
  type: 'delivery/SET_EARLIEST_DELIVERY_DATE_ERROR',
  error,
});

/** Whether ready-to-eat meals are delivered to the postal code that was checked. */
export const setValidForHeatEat = (
  validForHeatEat: boolean,
): ActionOf<'delivery/SET_VALID_FOR_HEAT_EAT'> => ({
  type: 'delivery/SET_VALID_FOR_HEAT_EAT',
  validForHeatEat,
});
