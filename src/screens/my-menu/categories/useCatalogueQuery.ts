/*
 * Gathers the week, the plan and what is known of the user into one memoized record of parameters
 * for product lists. Because its identity changes only with its values, it can stand in a
 * dependency list without setting off a request at every render.
 */
import { useMemo } from 'react';

import { getWeekNumberFromDate } from '@/formatting/weeks';
import { useFacility, useSelectedDeliveryDate } from '@/hooks/delivery';
import { usePlanInfo, useUserPortionSize } from '@/hooks/plan';
import { useAppSelector } from '@/hooks/store';
import { getLanguageCode } from '@/i18n/language';
import { MEMBERSHIP_CODE } from '@/state/delivery/subscriber';
import type { ListParams } from '@/state/products/listRequest';
import { pricingOf } from '@/state/products/pricing';

/** Who asks the catalogue, and for which week: the same record until one of its values changes. */
export function useCatalogueQuery(): ListParams {
  const deliveryDate = useSelectedDeliveryDate();
  const facility = useFacility();
  const plan = usePlanInfo();
  const userPortionNumber = useUserPortionSize();
  const province = useAppSelector((state) => pricingOf(state.userReducer.user).province);
  // Undefined as long as there is no user; the record is built all the same. As single fields are
  // selected, a change elsewhere in the user doesn't by itself make another record.
  const postalCode = useAppSelector((state) => state.userReducer.user?.default_postal_code);
  const userTransitDays = useAppSelector((state) => state.userReducer.user?.carrier_transit_days);
  return useMemo(
    () => ({
      deliveryDate,
      weekNumber: getWeekNumberFromDate(deliveryDate),
      locale: getLanguageCode(),
      membershipCode: MEMBERSHIP_CODE.FLEX,
      facility,
      plan,
      userPortionNumber,
      province,
      postalCode,
      userTransitDays,
    }),
    [deliveryDate, facility, plan, postalCode, province, userPortionNumber, userTransitDays],
  );
}
