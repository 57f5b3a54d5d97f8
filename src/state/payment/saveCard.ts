import { ask } from '../ask';
import type { StoreAccess } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { setBillingAddress, type BillingAddress } from '../user/actions';
import { addUserCreditCard, fetchUserCard, updateUserCreditCard, type CardSave } from './actions';
import { whenProfileUpdated } from './applyPendingProfileUpdate';
import { selectKnownCards } from './selectors';

export type CardSaveOutcome =
  | {
      isSaved: true;
      /** The change that waited for it could not be saved. */ isChangeLeft: boolean;
    }
  | { isSaved: false; errorCode?: string };

/**
 * Makes the token's card the one on file, and waits for the change that it was entered for.
 * `billingAddress` is one that the customer gave beside their delivery address.
 */
export async function saveCard(
  store: StoreAccess,
  save: CardSave,
  billingAddress?: BillingAddress,
): Promise<CardSaveOutcome> {
  const { user } = store.getState().userReducer;
  const userId = user?.id;
  if (!userId) return { isSaved: false };
  const heldCard = () => store.getState().paymentReducer.paymentInfo?.id;
  // A subscription is charged to the card that it names. One that could not be read is there all the
  // same: a second card beside it would look saved, and not be used.
  const isUnread = !heldCard() && isFlexSubscriber(user);
  if (isUnread && !(await ask(store, fetchUserCard(userId))).ok) return { isSaved: false };

  const cardId = heldCard();
  const known = selectKnownCards(store.getState());
  const answer = await ask(
    store,
    cardId
      ? updateUserCreditCard({ ...save, cardId, userId, known })
      : addUserCreditCard({ ...save, userId, known }),
  );
  if (!answer.ok) {
    return { isSaved: false, errorCode: answer.state.paymentReducer.paymentInfo?.error?.errorCode };
  }
  // The one that was kept belonged to the card before.
  store.dispatch(setBillingAddress(billingAddress));
  return {
    isSaved: true,
    isChangeLeft: !!save.isAddressValidation && !(await whenProfileUpdated()),
  };
}
