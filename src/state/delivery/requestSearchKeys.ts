import { getDateWeeksLater, getWeekNumberFromDate } from '@/formatting/weeks';
import type { StoreAccess } from '../contract';
import { fetchV3SearchKey } from '../search/actions';
import { getUserPlanInfo } from './subscriber';

const WEEKS_ON_THE_MENU = [0, 1, 2, 3];

/** Each week's menu is searched with a key of its own. */
export function requestSearchKeys({ dispatch, getState }: StoreAccess): void {
  const { user } = getState().userReducer;
  const firstDate = user?.carts?.[0]?.delivery_date || user?.earliest_delivery_date;
  if (!user?.delivery_date_week_number || !firstDate) return;
  for (const count of WEEKS_ON_THE_MENU) {
    const deliveryDate = getDateWeeksLater(firstDate, count);
    const userAttributes = {
      deliveryDate,
      province: user.province_code,
      postalCode: user.default_postal_code,
      isOneTransitDay: user.carrier_transit_days || 1,
      plan: getUserPlanInfo(user),
      weekNumber: getWeekNumberFromDate(deliveryDate),
    };
    dispatch(fetchV3SearchKey({ userAttributes }));
  }
}
