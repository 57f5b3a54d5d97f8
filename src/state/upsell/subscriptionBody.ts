import { createSelector } from 'reselect';
import { getEnglishDeliveryDay } from '@/formatting/weekdays';
import { getLanguageCode } from '@/i18n/language';
import type { RootState } from '../contract';
import { selectCouponForSelectedPlan } from '../coupon/selectors';
import { SUBSCRIPTION_TYPES } from '../delivery/subscriber';
import type { SubscriptionBody } from './actions';
import { SCHEDULED_TERMS_ID } from './constants';

const WEEKLY_FREQUENCY_ID = 1;

/** "TUESDAY": the day that was chosen, else that of the cancelled subscription. */
function selectWeekday({ userReducer, upsellReducer }: RootState): string {
  const day =
    userReducer.deliveryDay ||
    upsellReducer.pastSubscriptionInfo?.create_payload?.delivery_day ||
    'Monday';
  return (getEnglishDeliveryDay(day, getLanguageCode()) || day).toUpperCase();
}

/** What a subscription would be created with now. What is not known is left to the service. */
export const selectSubscriptionBody = createSelector(
  (state: RootState) => state.userReducer.user?.id,
  (state: RootState) => state.paymentReducer.paymentInfo?.id,
  (state: RootState) => state.userReducer.address?.id,
  (state: RootState) => state.upsellReducer.selectedPlan?.plan?.id,
  selectWeekday,
  (state: RootState) => state.userReducer.deliveryDate,
  (state: RootState) => selectCouponForSelectedPlan(state)?.code,
  (userId, cardId, addressId, planId, weekday, firstDate, couponCode): SubscriptionBody => ({
    user_id: userId ?? undefined,
    card_id: cardId,
    address_id: addressId,
    terms_id: SCHEDULED_TERMS_ID,
    subscription_type: SUBSCRIPTION_TYPES.SCHEDULED,
    product_id: planId,
    send_notification: true,
    delivery_day: weekday,
    initial_cycle_date: firstDate || undefined,
    plan_frequency_id: WEEKLY_FREQUENCY_ID,
    ...(couponCode && { coupon_code: couponCode }),
  }),
);
