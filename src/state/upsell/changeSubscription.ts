import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import { fetchLatest } from '../user/fetchLatest';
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
  /** Set once the day is saved, even if the plan could not be. "MONDAY" */
  newDay?: string;
}

/** Saves the day, then the plan, even if the screen has been closed meanwhile. */
export async function changeSubscription(
  store: StoreAccess,
  { subscriptionId, weekday, plan }: SubscriptionChange,
): Promise<ChangeOutcome> {
  const isDaySaved =
    !weekday || (await ask(store, updateSubscriptionDeliveryDay(subscriptionId, weekday))).ok;
  const isSaved =
    isDaySaved &&
    (!plan || (await ask(store, updateFlexSubscription(subscriptionId, plan.id, plan.planTag))).ok);
  const newDay = isDaySaved ? weekday : undefined;
  if (isSaved) store.dispatch(clearSubscriptionUpdateState());
  if (isSaved || newDay) store.dispatch(updateFlexSubscriptionSuccess());
  // The subscription may have ended elsewhere. A new record would show that.
  else store.dispatch(fetchLatest(store.getState()));
  return { isSaved, newDay };
}
