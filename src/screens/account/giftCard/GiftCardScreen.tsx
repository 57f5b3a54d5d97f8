import { useLayoutEffect } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { clearGiftCardError } from '@/state/giftCard/actions';
import { GiftCardApplied } from './GiftCardApplied';
import { RedeemGiftCard } from './RedeemGiftCard';

/** Turns the code of a gift card into store credit. */
export function GiftCardScreen() {
  const dispatch = useAppDispatch();
  const { state, giftCard, error } = useAppSelector((root) => root.giftCardReducer);

  // Before anything is painted: what the last visit left must not flash up.
  useLayoutEffect(() => {
    dispatch(clearGiftCardError());
  }, [dispatch]);

  return (
    <SecondaryPage
      testID="gift-card-screen"
      title={translate('profileScreen.title.giftcard')}
      hasTabs
    >
      {state === STATES.SUCCESS ? (
        <GiftCardApplied giftCard={giftCard} />
      ) : (
        <RedeemGiftCard giftCardError={error} formState={state} />
      )}
    </SecondaryPage>
  );
}
