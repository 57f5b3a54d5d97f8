import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { AppMiddleware, StoreAccess } from '../contract';
import { isMove } from '../user/address';
import { ADDRESS_FIELDS, toOurs } from '../user/profileFields';
import { setPendingProfileUpdate } from './actions';
import { applyPendingProfileUpdate, PAYMENT_ORIGIN } from './applyPendingProfileUpdate';
import {
  getLocalStorageDataByUserId,
  removeLocalStorageDataByUserId,
  setLocalStorageDataByUserId,
} from './pendingProfileUpdate';

const customerIn = ({ getState }: StoreAccess) => getState().userReducer.user?.id;

const showSaved = () =>
  toast.show({ type: 'success', position: 'top', text: translate('deliveryAddress.alert.title') });

/** Whether the customer's record holds all of the waiting change that the card has to confirm. */
function isMoveMade({ getState }: StoreAccess): boolean {
  const { userReducer, paymentReducer } = getState();
  const { addressFormatted, userFormatted } = paymentReducer.pendingProfileUpdate ?? {};
  if (!addressFormatted) return false;
  const waiting = { ...toOurs(ADDRESS_FIELDS, addressFormatted), phone: userFormatted?.phone };
  const held = { ...userReducer.address, phone: userReducer.user?.phone };
  return !isMove(waiting, held);
}

async function takeStoredUpdate(store: StoreAccess, userId: number): Promise<void> {
  const update = await getLocalStorageDataByUserId(userId);
  if (!update || customerIn(store) !== userId) return;
  store.dispatch(setPendingProfileUpdate(update));
  if (isMoveMade(store)) store.dispatch(setPendingProfileUpdate());
}

export const paymentMiddleware: AppMiddleware = (store) => (next) => (action) => {
  // Read first, because a sign-out takes the customer from the store.
  const userId = customerIn(store);
  const wasMade = isMoveMade(store);
  next(action);
  const newcomer = customerIn(store);
  // At a start, and after a log-in.
  if (newcomer && newcomer !== userId) void takeStoredUpdate(store, newcomer);
  if (!userId) return;

  switch (action.type) {
    case 'user/SET':
      // It was made elsewhere, as on the web site. What was saved here in part goes on waiting for the rest.
      if (!wasMade && isMoveMade(store)) store.dispatch(setPendingProfileUpdate());
      break;
    case 'paymentInfo/SET_PENDING_PROFILE_UPDATE':
      if (action.update) void setLocalStorageDataByUserId(userId, action.update);
      else void removeLocalStorageDataByUserId(userId);
      break;
    case 'login/CLEAR':
      void removeLocalStorageDataByUserId(userId);
      break;
    case 'paymentInfo/SET':
      if (action.isAddressValidation) applyPendingProfileUpdate(store);
      break;
    case 'user/USER_ADDRESS_SAVE':
      if (action.eventOrigin === PAYMENT_ORIGIN) showSaved();
  }
};
