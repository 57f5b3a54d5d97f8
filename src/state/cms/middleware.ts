import { getContentFragment, getDynamicPage } from '@/services/content';
import { reactAfter, STATES } from '../contract';
import { keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { fetchContentfulContent } from './actions';
import { CMS_CONTENT_SOURCES, CMS_CONTENT_TYPES } from './contentTypes';
import { fetchWalletPage } from './walletPage';

const signupPrompt = (code: string, source: string) =>
  fetchContentfulContent(getContentFragment(code), CMS_CONTENT_TYPES.SIGNUP_PAGE, source);

/** The content of a screen is asked for when the screen shows; an hour later it counts as old. */
export const cmsMiddleware = reactAfter({
  'navigation/SET_SCREEN': ({ screenName }, { dispatch, getState }) => {
    const { isAnonymous } = getState().userReducer;
    const { SHOP_SIGNUP, REWARDS_SIGNUP, ACCOUNT_SIGNUP } = CMS_CONTENT_TYPES;
    const { SHOP, REWARDS, PROFILE } = CMS_CONTENT_SOURCES;
    // At a first start Home shows before we know who is there, and most newcomers are guests.
    if (screenName === 'Home' && isAnonymous !== false) dispatch(signupPrompt(SHOP_SIGNUP, SHOP));
    if (screenName === 'Rewards' && isAnonymous) dispatch(signupPrompt(REWARDS_SIGNUP, REWARDS));
    if (screenName === 'UserAccount' && isAnonymous) {
      dispatch(signupPrompt(ACCOUNT_SIGNUP, PROFILE));
    }
    // A screen ahead too, so that the sections don't push the button from under the finger.
    if (screenName === 'UserSubscriptions' || screenName === 'CancelSubscriptionBenefits') {
      const benefits = CMS_CONTENT_TYPES.CANCEL_BENEFITS_PAGE;
      dispatch(fetchContentfulContent(getDynamicPage(benefits), benefits));
    }
    if (screenName === 'Wallet') dispatch(fetchWalletPage());
  },

  // Who is signed out on Home stays there, so no change of screen brings the invitation.
  'user/ANONYMOUS/SET': ({ userAnonymous }, { dispatch, getState }) => {
    const { navigationReducer, cmsReducer } = getState();
    const isMissing = !cmsReducer.signupPage?.shop && cmsReducer.state !== STATES.FETCHING;
    if (userAnonymous && isMissing && navigationReducer.screenName === 'Home') {
      dispatch(signupPrompt(CMS_CONTENT_TYPES.SHOP_SIGNUP, CMS_CONTENT_SOURCES.SHOP));
    }
  },

  'cms/contentful_content/SET': ({ contentType }, store) => {
    if (contentType !== CMS_CONTENT_TYPES.PLAN_CARD_COLLECTION) return;
    // At a first start the cards are here before anybody is signed in: the prices then come with the user.
    if (store.getState().loginReducer.isAuthorized) keepPricesCurrent(store, 'cmsMiddleware');
  },
});
