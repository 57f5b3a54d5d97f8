import { navigationRef } from '@/navigation/navigationRef';
import { openInAccount, openInRewards } from '@/navigation/openInTab';
import { reactAfter } from '../contract';
import { expiryClear } from '../expiry/actions';
import { selectIsEligibleForReactivation } from '../upsell/selectors';
import { fetchRating } from './actions';

export const ratingMiddleware = reactAfter({
  'user/SET': ({ user }, { dispatch }) => {
    if (user.id) dispatch(fetchRating(user.id));
  },

  'rating/POST_RATINGS_SUCCESS': ({ entityName, isPleased }, { dispatch, getState }) => {
    dispatch(expiryClear({ entityName }));
    if (!navigationRef.isReady()) return;

    // A customer who went on to something else in the meantime is not pulled away from it.
    if (navigationRef.getCurrentRoute()?.name === 'Home') {
      if (selectIsEligibleForReactivation(getState())) openInAccount('Reactivation');
      else if (isPleased) openInRewards('UnifiedReferral');
    }
    // Last, because going to a tab closes whatever lies over the tabs.
    navigationRef.navigate('RatingsConfirmationModal');
  },
});
