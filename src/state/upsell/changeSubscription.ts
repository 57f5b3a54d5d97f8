import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import { fetchDatesHere } from '../user/fetchDatesHere';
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
  /** Also when the plan that was to follow it has failed. "MONDAY" */
  newDay?: string;
}

/** The day, then the plan, to the end: also when the screen that asked has gone meanwhile. */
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
  // It may have ended elsewhere, and then the newer record says so.
  else store.dispatch(fetchDatesHere(store.getState()));
  return { isSaved, newDay };
}
