import translate from '@/i18n';
import { toast } from '@/services/toast';
import { dayOf } from '../cart/actions';
import { isSameItem } from '../cart/quantities';
import type { CartQuantities } from '../cart/types';
import { reactAfter, type AppMiddleware } from '../contract';
import { isComplete, selectWeekState } from '../delivery/weekState';

const isSameBox = (before: CartQuantities | undefined, after: CartQuantities): boolean =>
  !!before &&
  Object.keys({ ...before, ...after }).every((sku) => isSameItem(before[sku], after[sku]));

/** Congratulates on a visit that changed the box, once the service has said that it can be sent so. */
export const walkTheStoreMiddleware: AppMiddleware = (store) => {
  let finishedDate: string | undefined;
  /** Another plan fills the box anew too, while the store's page waits behind another tab. */
  let hasCustomerChanged = false;

  function congratulateWhenSaved() {
    if (finishedDate === undefined) return;
    const { pending, accepted } = store.getState().cartReducer[finishedDate] ?? {};
    if (Object.keys({ ...pending?.wanted, ...accepted }).length > 0) return;
    const weekState = selectWeekState(store.getState(), finishedDate);
    finishedDate = undefined;
    if (!isComplete(weekState)) return;
    toast.show({ type: 'success', text: translate('walkTheStore.orderComplete'), position: 'top' });
  }
  const neverMind = () => (finishedDate = undefined);
  const noteChange = () => (hasCustomerChanged = true);

  return reactAfter({
    'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED': () => (hasCustomerChanged = false),
    'cart/CHANGE_QUANTITY': noteChange,
    'cart/SWAP': noteChange,
    'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED': ({ cartItems }) => {
      const { walkTheStoreReducer, deliveryReducer } = store.getState();
      if (!hasCustomerChanged || isSameBox(walkTheStoreReducer.cartItems, cartItems)) return;
      finishedDate = deliveryReducer.deliveryDate ?? '';
      congratulateWhenSaved();
    },
    'cart/SET_PENDING': congratulateWhenSaved,
    'cart/SET': congratulateWhenSaved,
    'cart/SET_CART_ITEM_SUCCESS': congratulateWhenSaved,
    'cart/CHANGE_FAILED': neverMind,
    // Whether the box can be sent is not known then.
    'cart/ERROR': ({ deliveryDate }) => {
      if (dayOf(deliveryDate) === finishedDate) neverMind();
    },
    'login/CLEAR': neverMind,
  })(store);
};
