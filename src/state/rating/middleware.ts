import { navigationRef } from '@/navigation/navigationRef';
import { rememberOpener } from '@/navigation/openers';
import { reactAfter } from '../contract';
import { expiryClear } from '../expiry/actions';
import { selectIsEligibleForReactivation } from '../upsell/selectors';
import { fetchRating } from './actions';

const ABOVE_FIRST_SCREEN = { initial: false, pop: true } as const;
const REACTIVATION = {
  screen: 'AccountTab',
  params: { screen: 'Reactivation', ...ABOVE_FIRST_SCREEN },
} as const;
const REFERRAL = {
  screen: 'RewardsTab',
  params: { screen: 'UnifiedReferral', ...ABOVE_FIRST_SCREEN },
} as const;

export const ratingMiddleware = reactAfter({
  'user/SET': ({ user }, { dispatch }) => {
    if (user.id) dispatch(fetchRating(user.id));
  },

  'rating/POST_RATINGS_SUCCESS': ({ entityName, isPleased }, { dispatch, getState }) => {
    dispatch(expiryClear({ entityName }));
    if (!navigationRef.isReady()) return;

    const offer = selectIsEligibleForReactivation(getState())
      ? REACTIVATION
      : isPleased && REFERRAL;
    // A customer who went on to something else in the meantime is not pulled away from it.
    if (offer && navigationRef.getCurrentRoute()?.name === 'Home') {
      rememberOpener(offer.params.screen, offer.screen);
      navigationRef.navigate('MainTabs', offer, { pop: true });
    }
    // Last, because going to a tab closes whatever lies over the tabs.
    navigationRef.navigate('RatingsConfirmationModal');
  },
});
