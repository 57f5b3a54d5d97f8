import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import {
  clearSubscriptionUpdateState,
  updateFlexSubscription,
  updateFlexSubscriptionSuccess,
  updateSubscriptionDeliveryDay,
} from './actions';

export interface SubscriptionChange {
  subscriptionId: number;
  /** "MONDAY" */
  weekday?: string;
  plan?: { id: number; planTag?: string };
}

export interface ChangeOutcome {
  isSaved: boolean;
  /** Also when the plan that was to follow it has failed. */
  isDayChanged: boolean;
}

/** The day, then the plan, to the end: also when the screen that asked has gone meanwhile. */
export async function changeSubscription(
  store: StoreAccess,
  { subscriptionId, weekday, plan }: SubscriptionChange,
): Promise<ChangeOutcome> {
  if (weekday) {
    const { deliveryDate } = store.getState().userReducer;
    const day = await ask(
      store,
      updateSubscriptionDeliveryDay(subscriptionId, weekday, deliveryDate),
    );
    if (!day.ok) return { isSaved: false, isDayChanged: false };
  }
  const isSaved =
    !plan || (await ask(store, updateFlexSubscription(subscriptionId, plan.id, plan.planTag))).ok;
  const isDayChanged = !!weekday;
  if (isSaved) store.dispatch(clearSubscriptionUpdateState());
  if (isSaved || isDayChanged) store.dispatch(updateFlexSubscriptionSuccess());
  return { isSaved, isDayChanged };
}
