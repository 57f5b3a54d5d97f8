import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { FacilityModel } from '../user/types';
import type { DeliveryType } from './deliveryTypes';
import type { OrderModel } from './orders';

declare module '../contract' {
  interface RootState {
    deliveryReducer: DeliveryState;
  }
}

/** One delivery week of a subscriber. */
export interface DeliveryDateModel {
  /** "yyyy-MM-dd" */
  deliveryDate: string;
  /** The facility that serves the week. */
  facility?: FacilityModel;
  /** State of a skip or unskip request for the week. */
  weekStatus?: RequestState;
}

export interface DeliveryState {
  /** The selected delivery date, "yyyy-MM-dd". */
  deliveryDate?: string;
  deliveryType?: DeliveryType;
  userDeliveryDates?: readonly DeliveryDateModel[];
  cartId?: number | string;
  upcomingDeliveries?: Orders;
  pastOrders?: Orders;
}

/** A list of orders with the state of its request. A failure keeps the orders held. */
interface Orders {
  orders?: readonly OrderModel[];
  state: RequestState;
  error?: Failure;
}

export const deliveryReducer = createReducer<DeliveryState>(
  {},
  {
    'delivery/SET_CART_ID': (state, { cartId }) => ({ ...state, cartId }),
    'delivery/CLEAR': () => ({}),
    'delivery/UPCOMING_DELIVERIES_FETCHING': (state) => ({
      ...state,
      upcomingDeliveries: {
        orders: state.upcomingDeliveries?.orders?.map((order) => ({
          ...order,
          state: order.delivery_date === state.deliveryDate ? STATES.FETCHING : STATES.DEFAULT,
        })),
        state: STATES.FETCHING,
      },
    }),
    'delivery/SET_UPCOMING_DELIVERIES_SUCCESS': (state, { upcomingDeliveries: orders }) => ({
      ...state,
      upcomingDeliveries: { orders, state: STATES.SUCCESS },
    }),
    'delivery/SET_UPCOMING_DELIVERIES_ERROR': (state) => ({
      ...state,
      upcomingDeliveries: { ...state.upcomingDeliveries, state: STATES.ERROR },
    }),
    'delivery/PAST_ORDERS_FETCHING': (state) => ({
      ...state,
      pastOrders: { ...state.pastOrders, state: STATES.FETCHING },
    }),
    'delivery/SET_PAST_ORDERS_SUCCESS': (state, { pastOrders: orders }) => ({
      ...state,
      pastOrders: { orders, state: STATES.SUCCESS },
    }),
    'delivery/SET_PAST_ORDERS_ERROR_ERROR': (state, { error }) => ({
      ...state,
      pastOrders: { ...state.pastOrders, state: STATES.ERROR, error },
    }),
  },
);
