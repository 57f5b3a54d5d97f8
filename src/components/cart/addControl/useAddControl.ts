import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';

import { useLineInBox } from '@/hooks/box';
import { useCartActions } from '@/hooks/cart/actions';
import { useHasActiveAccount } from '@/hooks/plan';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import type { RootParams } from '@/navigation/routes';
import { cartSkuOf } from '@/state/cart/productParams';
import { selectCartIdToRead, selectMustKeepLine } from '@/state/cart/selectors';
import type { CartProtein, CartQuantityItem } from '@/state/cart/types';
import { STATES, type RootState } from '@/state/contract';
import { selectDeliveryDate, selectWeek } from '@/state/delivery/selectors';
import { isOpen, isWithoutBox, selectWeekState } from '@/state/delivery/weekState';
import {
  getProductPurchaseLimitAttribute,
  isValidOutofStockProduct,
} from '@/state/products/productRules';
import { hasUnlistedPlan } from '@/state/user/isPlanUnknown';
import type { AddableProduct, ControlProps } from './types';

/** Nothing in here changes with a press on another product, or every card would draw again. */
function selectSituation(state: RootState, sku: string, givenDate?: string) {
  const deliveryDate = givenDate || (selectDeliveryDate(state) ?? '');
  const entry = state.cartReducer[deliveryDate];
  const week = selectWeek(state, deliveryDate);
  const weekState = selectWeekState(state, deliveryDate);
  return {
    deliveryDate,
    deliveryType: state.deliveryReducer.deliveryType,
    cartId: selectCartIdToRead(state, deliveryDate),
    facility: week?.facility?.facility_label,
    isSkipped: isWithoutBox(weekState),
    isWeekOpen: isOpen(weekState),
    isCartLoading: !entry?.cart && entry?.state === STATES.FETCHING,
    isSwapping: !!entry?.pending?.swapping.includes(sku),
    mustKeepLine: selectMustKeepLine(state, deliveryDate, sku),
    isAnonymous: !!state.userReducer.isAnonymous,
    isPlanAwaited: hasUnlistedPlan(state.userReducer),
  };
}

/**
 * What both generations of the add button know of their product and can do with it, and the checks
 * before an add. `proteinByDefault` counts where the owner has chosen none.
 */
export function useAddControl<Product extends AddableProduct>(
  {
    product,
    deliveryDate,
    onboardingRef,
    setProductInfo,
    modalOpen,
    isVariantInCart,
    subCategoryId,
    selectedProtein,
  }: ControlProps<Product>,
  proteinByDefault?: (line?: CartQuantityItem) => CartProtein | null | undefined,
) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const sku = cartSkuOf(product);
  const situation = useAppSelector(
    (state) => selectSituation(state, sku, deliveryDate),
    shallowEqual,
  );
  const line = useLineInBox(sku, situation.deliveryDate);
  const actions = useCartActions(
    product,
    situation.cartId,
    situation.deliveryDate,
    situation.facility,
    subCategoryId,
    selectedProtein ?? proteinByDefault?.(line),
  );
  const hasSubscription = useHasActiveSubscription();
  const hasActiveAccount = useHasActiveAccount();
  // Lists hand a card on to another product, which must not inherit its spinner.
  const subject = `${situation.deliveryDate} ${sku}`;
  const [waitingFor, setWaitingFor] = useState<string>();
  const { isAnonymous, isSkipped, isPlanAwaited } = situation;
  const limit = product.quantityLimit || getProductPurchaseLimitAttribute(product) || Infinity;

  /** Leads to what has to come before an add, if anything does. */
  function leadsElsewhere(needsChoice: boolean): boolean {
    if (isAnonymous && !hasActiveAccount && onboardingRef) onboardingRef.current?.present();
    // The cart waits for the record that tells.
    else if (!hasSubscription) navigation.navigate(isPlanAwaited ? 'Cart' : 'UpsellModal');
    else if (needsChoice && setProductInfo && !isVariantInCart && !modalOpen && !isAnonymous) {
      setProductInfo({ product, showModal: true });
    } else if (isSkipped) navigation.navigate('UnskipModal');
    else return false;
    return true;
  }

  /** For the change that the button itself starts: it takes no second press until that is over. */
  async function waitFor(change: Promise<boolean>, onDone?: () => void) {
    setWaitingFor(subject);
    const isDone = await change;
    setWaitingFor((current) => (current === subject ? undefined : current));
    if (isDone) onDone?.();
  }

  return {
    ...situation,
    subject,
    sku,
    name: product.name ?? '',
    line,
    actions,
    limit,
    isLimitReached: (line?.quantity ?? 0) >= limit,
    isLastUnit: situation.mustKeepLine && line?.quantity === 1,
    isOutOfStock: isValidOutofStockProduct(product, situation.deliveryType),
    isWaiting: waitingFor === subject,
    leadsElsewhere,
    waitFor,
  };
}

export type AddControl = ReturnType<typeof useAddControl>;

/** Calls back once the service has made a change. */
export const whenDone = (change: Promise<boolean>, onDone?: () => void): void =>
  void change.then((isDone) => isDone && onDone?.());
