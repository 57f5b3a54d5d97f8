/*
 * Gathers what the store knows of the customer and the plan into one flat record for the support
 * chat. Three input selectors feed the last function, which lists each candidate field and then
 * drops those without a usable value, so a missing user or plan leaves fields out instead of
 * failing.
 */
import { createSelector } from 'reselect';

import type { ChatFields } from '@/services/supportChat';
import type { RootState } from '@/state/contract';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { isRecord } from '@/utilities/records';

/**
 * Zero and false pass, so a credit balance of 0 is still sent. Undefined, null, objects and empty
 * text are dropped.
 */
const hasValue = (field: [string, unknown]): field is [string, ChatFields[string]] =>
  ['string', 'number', 'boolean'].includes(typeof field[1]) && field[1] !== '';

/** What the support team sees beside the conversation. Never add a token, because they could read it. */
export const selectMetaFields = createSelector(
  (state: RootState) => state.userReducer.user,
  (state: RootState) => state.userReducer.additionalUserInfo,
  (state: RootState) => selectCurrentPlan(state).currentPlan,
  (user, additionalUserInfo, plan): ChatFields => {
    // Anything but a record becomes an empty one, so each read below gives undefined.
    const info = isRecord(additionalUserInfo) ? additionalUserInfo : {};
    const fields: Record<string, unknown> = {
      name: [user?.first_name, user?.last_name].filter(Boolean).join(' '),
      user_id: user?.id,
      email: user?.email,
      creditBalance: info.credit_balance,
      customerType: info.customer_type,
      facility: info.facility,
      lifeTimeSpend: info.life_time_spend,
      postalCode: info.postal_code,
      totalCashRevenue: info.total_cash_revenue,
      totalFlexOrders: info.total_flex_orders,
      totalOnDemandOrders: info.total_on_demand_orders,
      totalOrders: info.total_orders,
      planName: plan?.planTag,
      pricePerServing: plan?.pricing.pricePerPortion,
      weeklyBoxPrice: plan?.pricing.basePrice,
      app: true,
    };
    // Without a user, the name is joined from nothing to empty text, and is dropped here too.
    return Object.fromEntries(Object.entries(fields).filter(hasValue));
  },
);
