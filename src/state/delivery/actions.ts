/*
 * Builds the plain action objects through which a customer's deliveries reach the state. The two
 * reads, of the coming deliveries and of the order history, send nothing themselves: each returns
 * an action whose `fetch` record describes the request and names the creators for its answer and
 * for its failure. Those creators wrap what they are given under the key that their type declares.
 * The declarations merged into `Actions` tie each type string to its payload.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import type { ApiUser } from '../user/types';
import type { OrderModel } from './orders';

/**
 * The creators below look their payloads up here by the type string, through `ActionOf`, so a type
 * and its creator have to change together.
 */
declare module '../contract' {
  interface Actions {
    'delivery/SET_FROM_USER': { user: ApiUser };
    'delivery/SET_CART_ID': { cartId: number };
    'delivery/CLEAR': {};
    'delivery/UPCOMING_DELIVERIES_FETCHING': Fetching;
    'delivery/SET_UPCOMING_DELIVERIES_SUCCESS': { upcomingDeliveries: readonly OrderModel[] };
    'delivery/SET_UPCOMING_DELIVERIES_ERROR': { error: Failure };
    'delivery/PAST_ORDERS_FETCHING': Fetching;
    'delivery/SET_PAST_ORDERS_SUCCESS': { pastOrders: readonly OrderModel[] };
    'delivery/SET_PAST_ORDERS_ERROR_ERROR': { error: Failure };
  }
}

/** Builds the weeks of a loaded user anew and selects the first. */
export const setDeliveryFromUser = (user: ApiUser): ActionOf<'delivery/SET_FROM_USER'> => ({
  type: 'delivery/SET_FROM_USER',
  user,
});

export const setCartId = (cartId: number): ActionOf<'delivery/SET_CART_ID'> => ({
  type: 'delivery/SET_CART_ID',
  cartId,
});

export const clearDeliveryDate = (): ActionOf<'delivery/CLEAR'> => ({ type: 'delivery/CLEAR' });

/** Orders to come and on their way. */
export const fetchUpcomingDeliveries = ({
  userId,
}: {
  userId: number;
}): ActionOf<'delivery/UPCOMING_DELIVERIES_FETCHING'> => ({
  type: 'delivery/UPCOMING_DELIVERIES_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/upcoming-deliveries`,
    expects: shape.listOf(shape.record({ delivery_date: shape.text })),
    nextAction: setUpcomingDeliveries,
    errorAction: setUpcomingDeliveriesError,
  },
});

/**
 * It is named as `nextAction` above its own line. That works because the `fetch` record is built
 * only when the creator is called, after the whole module has been evaluated.
 */
export const setUpcomingDeliveries = (
  upcomingDeliveries: readonly OrderModel[],
): ActionOf<'delivery/SET_UPCOMING_DELIVERIES_SUCCESS'> => ({
  type: 'delivery/SET_UPCOMING_DELIVERIES_SUCCESS',
  upcomingDeliveries,
});

export const setUpcomingDeliveriesError = (
  error: Failure,
): ActionOf<'delivery/SET_UPCOMING_DELIVERIES_ERROR'> => ({
  type: 'delivery/SET_UPCOMING_DELIVERIES_ERROR',
  error,
});

/** One page of the order history, the newest first. */
export const fetchPastOrders = ({
  userId,
  page = 0,
  limit = 10,
}: {
  userId: number;
  /**
   * Left out, both fall back to their defaults: a call with only `userId` asks for `{ page: 0,
   * limit: 10 }`.
   */
  page?: number;
  limit?: number;
}): ActionOf<'delivery/PAST_ORDERS_FETCHING'> => ({
  type: 'delivery/PAST_ORDERS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/order/user/${userId}/history`,
    params: { page, limit },
    expects: shape.listOf(shape.record({ delivery_date: shape.text })),
    nextAction: setPastOrders,
    errorAction: setPastOrdersError,
  },
});

/**
 * Carries the list alone. The page that was asked for is not handed on with the request, so this
 * action does not tell which one the orders belong to.
 */
export const setPastOrders = (
  pastOrders: readonly OrderModel[],
): ActionOf<'delivery/SET_PAST_ORDERS_SUCCESS'> => ({
  type: 'delivery/SET_PAST_ORDERS_SUCCESS',
  pastOrders,
});

/**
 * The type string ends in `_ERROR_ERROR`, and whatever handles it has to match that spelling
 * exactly.
 */
export const setPastOrdersError = (
  error: Failure,
): ActionOf<'delivery/SET_PAST_ORDERS_ERROR_ERROR'> => ({
  type: 'delivery/SET_PAST_ORDERS_ERROR_ERROR',
  error,
});
