import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useSelectedCartId } from '@/hooks/cart';
import { useCartQuantities } from '@/hooks/cart/quantities';
import { useAppDispatch } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import {
  setWalkTheStoreModeDisabled,
  setWalkTheStoreModeEnabled,
} from '@/state/walkTheStore/actions';

/**
 * A visit to the store, for as long as its page is open. It is measured against the box as it was
 * when the page opened, whichever way led there. Gives the way to end it.
 */
export function useWalkTheStore({ beginsHere }: { beginsHere: boolean }): () => void {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { getCartItems } = useCartQuantities();
  // A box that had not been read when the page opened is no starting point.
  const cartId = useSelectedCartId();
  useEffect(() => {
    if (beginsHere) dispatch(setWalkTheStoreModeEnabled({ cartItems: getCartItems() }));
  }, [beginsHere, cartId, dispatch, getCartItems]);

  // The tab keeps the page open while the subscription is cancelled in another one.
  const hasSubscription = useHasActiveSubscription();
  useEffect(() => {
    if (!beginsHere || hasSubscription) return;
    navigation.dispatch({ ...StackActions.popToTop(), target: navigation.getState()?.key });
  }, [beginsHere, hasSubscription, navigation]);

  return () => dispatch(setWalkTheStoreModeDisabled({ cartItems: getCartItems() }));
}
