import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { setBillingAddress, type BillingAddress } from '../user/actions';
import { addUserCreditCard, fetchUserCard, updateUserCreditCard } from './actions';
import { whenProfileUpdated } from './applyPendingProfileUpdate';
import { selectKnownCards } from './selectors';

export type CardSaveOutcome =
  | {
      isSaved: true;
      /** What became of a change that was waiting for the card. */
      change?: 'saved' | 'failed';
    }
  | { isSaved: false; errorCode?: string };

/**
 * Saves the token's card as the one on file, then waits for the profile change that needed it.
 * `billingAddress` is only given if it differs from the delivery address.
 */
export async function saveCard(
  store: StoreAccess,
  { token, isReactivation }: { token: { id: string }; isReactivation?: boolean },
  billingAddress?: BillingAddress,
): Promise<CardSaveOutcome> {
  const { user } = store.getState().userReducer;
  const userId = user?.id;
  if (!userId) return { isSaved: false };
  const heldCard = () => store.getState().paymentReducer.paymentInfo?.id;
  // A subscriber has a card even if we could not read it. A second card would look saved, but the
  // subscription would still be charged to the first.
  const isUnread = !heldCard() && isFlexSubscriber(user);
  if (isUnread && !(await ask(store, fetchUserCard(userId))).ok) return { isSaved: false };

  const cardId = heldCard();
  const isAddressValidation = !!store.getState().paymentReducer.pendingProfileUpdate;
  const known = selectKnownCards(store.getState());
  const save = { token, userId, known, isAddressValidation, isReactivation };
  const answer = await ask(
    store,
    cardId ? updateUserCreditCard({ ...save, cardId }) : addUserCreditCard(save),
  );
  if (!answer.ok) {
    return { isSaved: false, errorCode: answer.state.paymentReducer.paymentInfo?.error?.errorCode };
  }
  // The old one belonged to the old card.
  store.dispatch(setBillingAddress(billingAddress));
  if (!isAddressValidation) return { isSaved: true };
  return { isSaved: true, change: (await whenProfileUpdated()) ? 'saved' : 'failed' };
}
