/*
 * Reads the referral data again after actions that may have changed it. `reactAfter` maps an
 * action type to a reaction, which takes the user's id from the store and dispatches the requests.
 * Without an id nothing is asked for.
 */
import { toast } from '@/services/toast';
import { mayHaveArrived } from '../apiErrors';
import { reactAfter, type StoreAccess } from '../contract';
import { clearFreeBoxLeadState, fetchPromotions } from '../promotions/actions';
import { fetchUserReferrals, fetchVessimoCredits } from './referralActions';

/** Everything that the referral screen shows. */
function loadReferrals({ dispatch, getState }: StoreAccess): void {
  const userId = getState().userReducer.user?.id;
  if (!userId) return;
  dispatch(fetchVessimoCredits(userId));
  dispatch(fetchUserReferrals(userId));
  dispatch(fetchPromotions(userId));
}

/**
 * New delivery dates lead to a reload only while one of these screens is shown.
 */
const SHOWS_GIFTS = ['Rewards', 'ShareWithFriends', 'UnifiedReferral'];

/**
 * The list of invitations comes once it shows the last one. The credits don't tell whether they count it, so they
 * are read again with all the rest.
 */
function catchUpOnGifts(_: unknown, store: StoreAccess): void {
  const { screenName = '' } = store.getState().navigationReducer;
  if (SHOWS_GIFTS.includes(screenName)) loadReferrals(store);
}

/**
 * Reads the promotions alone, unlike `loadReferrals`, which reads the credits and invitations too.
 */
function countFreeBoxes({ dispatch, getState }: StoreAccess): void {
  const userId = getState().userReducer.user?.id;
  if (userId) dispatch(fetchPromotions(userId));
}

export const rewardsMiddleware = reactAfter({
  'navigation/SET_SCREEN': ({ screenName }, store) => {
    if (screenName !== 'UnifiedReferral') return;
    loadReferrals(store);
    store.dispatch(clearFreeBoxLeadState());
  },
  'user/SET_DELIVERY_DATES': catchUpOnGifts,
  'promotions/FREE_BOX_LEAD_SET': (_, store) => loadReferrals(store),
  'promotions/FREE_BOX_LEAD_ERROR': ({ error }, store) => {
    // A request that failed may still have taken effect. Where `mayHaveArrived` holds, the data is
    // therefore read again, just as after a success.
    if (mayHaveArrived(error)) loadReferrals(store);
  },
  'promotions/SET_FREE_BOX': (_, store) => countFreeBoxes(store),
  'promotions/FREE_BOX_ERROR': ({ error }, store) => {
    if (mayHaveArrived(error)) countFreeBoxes(store);
  },
  'rewards/SET_USER_REFERRAL_NUDGE_ERROR': () => toast.show({ type: 'error', position: 'bottom' }),
});
