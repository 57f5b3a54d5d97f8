import type { ActionOf } from '../../contract';
import type { ApiUser } from '../../user/types';
import type { HomeBanners } from '../homeBanners';
import type { DeliveryDateModel } from '../weeks/types';
import type { CartOfWeek } from '../weeks/updates';

declare module '../../contract' {
  interface Actions {
    'delivery/SET_FROM_USER': { user: ApiUser };
    'delivery/SET_FROM_USER_KEEP_SELECTED_DATE': { user: ApiUser; deliveryDate: string };
    'delivery/SET_DELIVERY_DATE': { deliveryDate?: string; screenName?: string };
    'delivery/SET_DELIVERY_STATUS_FROM_CART': { cart?: CartOfWeek; deliveryDate?: string };
    'delivery/SET_CART_ID': { cartId: number };
    'delivery/CUTOFF_PASSED': {
      deliveryDates: readonly string[];
      sentDates: readonly string[];
      discountedDates: readonly string[];
    };
    'delivery/CLOSED_WEEK_KEPT': { week: DeliveryDateModel };
    'delivery/CLOSED_WEEK_LEFT': {};
    'delivery/NEWS_READ': { deliveryDate: string };
    'delivery/SENT_TO': { deliveryDates: readonly string[]; street: string };
    'delivery/SET_HOME_BANNERS': { banners: HomeBanners };
    'delivery/CLEAR': {};
  }
}

/** Builds the weeks of a loaded user anew and selects the first. */
export const setDeliveryFromUser = (user: ApiUser): ActionOf<'delivery/SET_FROM_USER'> => ({
  type: 'delivery/SET_FROM_USER',
  user,
});

export const setDeliveryFromUserKeepSelectedDate = (
  user: ApiUser,
  deliveryDate: string,
): ActionOf<'delivery/SET_FROM_USER_KEEP_SELECTED_DATE'> => ({
  type: 'delivery/SET_FROM_USER_KEEP_SELECTED_DATE',
  user,
  deliveryDate,
});

/** The customer picks a week. `screenName` tells analytics where. */
export const setDeliveryDate = (
  deliveryDate?: string,
  screenName?: string,
): ActionOf<'delivery/SET_DELIVERY_DATE'> => ({
  type: 'delivery/SET_DELIVERY_DATE',
  deliveryDate,
  screenName,
});

export const setDeliveryStatusFromCart = ({
  cart,
  deliveryDate,
}: {
  cart?: CartOfWeek;
  deliveryDate?: string;
}): ActionOf<'delivery/SET_DELIVERY_STATUS_FROM_CART'> => ({
  type: 'delivery/SET_DELIVERY_STATUS_FROM_CART',
  cart,
  deliveryDate,
});

export const setCartId = (cartId: number): ActionOf<'delivery/SET_CART_ID'> => ({
  type: 'delivery/SET_CART_ID',
  cartId,
});

/** The weeks of these dates can't be changed any more. Some of them bring a box, and some boxes a discount. */
export const setCutoffPassed = (
  deliveryDates: readonly string[],
  sentDates: readonly string[],
  discountedDates: readonly string[] = [],
): ActionOf<'delivery/CUTOFF_PASSED'> => ({
  type: 'delivery/CUTOFF_PASSED',
  deliveryDates,
  sentDates,
  discountedDates,
});

/** Keeps a week selected that the service no longer lists. */
export const keepClosedWeek = (week: DeliveryDateModel): ActionOf<'delivery/CLOSED_WEEK_KEPT'> => ({
  type: 'delivery/CLOSED_WEEK_KEPT',
  week,
});

/** Drops the closed week. If it was selected, the first of the others takes its place. */
export const leaveClosedWeek = (): ActionOf<'delivery/CLOSED_WEEK_LEFT'> => ({
  type: 'delivery/CLOSED_WEEK_LEFT',
});

/** The customer has been told that the box of this week was filled anew. */
export const setNewsRead = (deliveryDate: string): ActionOf<'delivery/NEWS_READ'> => ({
  type: 'delivery/NEWS_READ',
  deliveryDate,
});

/** The customer has moved, and the boxes of these dates still go to their former street. */
export const setBoxesSentTo = (
  deliveryDates: readonly string[],
  street: string,
): ActionOf<'delivery/SENT_TO'> => ({ type: 'delivery/SENT_TO', deliveryDates, street });

export const clearDeliveryDate = (): ActionOf<'delivery/CLEAR'> => ({ type: 'delivery/CLEAR' });

export const setHomeBanners = (banners: HomeBanners): ActionOf<'delivery/SET_HOME_BANNERS'> => ({
  type: 'delivery/SET_HOME_BANNERS',
  banners,
});
