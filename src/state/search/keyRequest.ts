import { getWeekNumberFromDate } from '@/formatting/weeks';
import { getUserPlanInfo } from '../delivery/subscriber';
import type { UserModel } from '../user/types';
import { fetchV3SearchKey } from './actions';

/**
 * Asks for the key to the menu of a date, as this customer or guest is to see it. With a `userToken` the
 * service also learns who it is for.
 */
export const searchKeyRequestOf = (
  user: UserModel,
  deliveryDate: string,
  userToken?: UserModel['id'],
) =>
  fetchV3SearchKey({
    userAttributes: {
      deliveryDate,
      province: user.province_code,
      postalCode: user.default_postal_code,
      isOneTransitDay: user.carrier_transit_days || 1,
      plan: getUserPlanInfo(user),
      weekNumber: getWeekNumberFromDate(deliveryDate),
    },
    userToken,
  });
