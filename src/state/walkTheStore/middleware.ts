import translate from '@/i18n';
import { toast } from '@/services/toast';
import { isSameItem } from '../cart/quantities';
import type { CartQuantities } from '../cart/types';
import { reactAfter, type AppMiddleware } from '../contract';
import { ACTIONS } from './actions';

const isSameBox = (before: CartQuantities | undefined, after: CartQuantities): boolean =>
  !!before &&
  Object.keys({ ...before, ...after }).every((sku) => isSameItem(before[sku], after[sku]));

/** Congratulates on a visit that changed the box, once the service has taken the last change. */
export const walkTheStoreMiddleware: AppMiddleware = (store) => {
  let finishedDate: string | undefined;
  /** Another plan fills the box anew too, while the store's page waits behind another tab. */
  let hasCustomerChanged = false;

  function congratulateWhenSaved() {
    if (finishedDate === undefined) return;
    const wanted = store.getState().cartReducer[finishedDate]?.pending?.wanted ?? {};
    if (Object.keys(wanted).length > 0) return;
    finishedDate = undefined;
    toast.show({ type: 'success', text: translate('walkTheStore.orderComplete'), position: 'top' });
  }
  const neverMind = () => (finishedDate = undefined);
  const noteChange = () => (hasCustomerChanged = true);

  return reactAfter({
    [ACTIONS.SET_ENABLED]: () => (hasCustomerChanged = false),
    'cart/CHANGE_QUANTITY': noteChange,
    'cart/SWAP': noteChange,
    [ACTIONS.SET_DISABLED]: ({ cartItems }) => {
      const { walkTheStoreReducer, deliveryReducer } = store.getState();
      if (!hasCustomerChanged || isSameBox(walkTheStoreReducer.cartItems, cartItems)) return;
      finishedDate = deliveryReducer.deliveryDate ?? '';
      congratulateWhenSaved();
    },
    'cart/SET_PENDING': congratulateWhenSaved,
    'cart/CHANGE_FAILED': neverMind,
    'login/CLEAR': neverMind,
  })(store);
};
