/*
 * Redeems a gift card code and shows either the form or the credit it brought, depending on the
 * request state in the store. A code goes from the form through useSave to redeem, which leaves
 * the outcome in the store and also returns it, in the shape that tellWhoLeft turns into a toast.
 * Since the outcome outlasts a visit, two layout effects clear it: one on mount, one when the
 * focus changes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { about, showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES, type StoreAccess } from '@/state/contract';
import { clearGiftCardError, fetchGiftCard, setGiftCardError } from '@/state/giftCard/actions';
import type { GiftCardState } from '@/state/giftCard/reducer';
import { GiftCardApplied } from './GiftCardApplied';
import { RedeemGiftCard } from './RedeemGiftCard';
import { explainRefusal, tellCredit } from './texts';

const REDEEMED: SavePlace<string, GiftCardState> = new WeakMap();

async function redeem(store: StoreAccess, code: string): Promise<GiftCardState> {
  const userId = store.getState().userReducer.user?.id;
  store.dispatch(clearGiftCardError());
  // Without a user id no request is made. The failure is set by hand, so the form shows an error
  // all the same.
  if (userId) await ask(store, fetchGiftCard(code, userId));
  else store.dispatch(setGiftCardError({ hasRequiredParams: false }));
  // Read after the request has ended, so this is its result and not the state that was cleared
  // above.
  return store.getState().giftCardReducer;
}

function tellWhoLeft({ state, giftCard, error }: GiftCardState, code: string): void {
  if (state === STATES.SUCCESS) showSavedToast(tellCredit(giftCard));
  else if (error) showNotSavedToast(about(code, explainRefusal(error)));
}

/** Turns the code of a gift card into store credit. */
export function GiftCardScreen() {
  const store = useAppStore();
  const { state, giftCard, error } = useAppSelector((root) => root.giftCardReducer);
  const { save, sentBefore } = useSave({
    task: (code: string) => redeem(store, code),
    tellWhoLeft,
    place: REDEEMED,
  });

  // Before anything is painted: what the last visit left must not flash up.
  useLayoutEffect(() => {
    store.dispatch(clearGiftCardError());
  }, [store]);

  // The tab may keep this page for days, and the good news would read like that of a second card.
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    // Runs on leaving and on coming back, so a success that arrived in between goes too. An error
    // stays.
    if (store.getState().giftCardReducer.state === STATES.SUCCESS) {
      store.dispatch(clearGiftCardError());
    }
  }, [store, isFocused]);

  return (
    <SecondaryPage
      testID="gift-card-screen"
      title={translate('profileScreen.title.giftcard')}
      hasTabs
    >
      {state === STATES.SUCCESS ? (
        <GiftCardApplied giftCard={giftCard} />
      ) : (
        <RedeemGiftCard
          giftCardError={error}
          formState={state}
          codeSent={sentBefore}
          onRedeem={save}
        />
      )}
    </SecondaryPage>
  );
}
