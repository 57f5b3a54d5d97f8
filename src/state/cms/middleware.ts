import { getContentFragment, getDynamicPage } from '@/services/content';
import { reactAfter, STATES, type StoreAccess } from '../contract';
import { keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { fetchContentfulContent } from './actions';
import { CMS_CONTENT_SOURCES, CMS_CONTENT_TYPES } from './contentTypes';
import { fetchWalletPage } from './walletPage';

/** The screens that invite a guest to sign up, and the content that each does it with. */
const SIGNUP_PROMPTS: Readonly<Partial<Record<string, { code: string; source: string }>>> = {
  Home: { code: CMS_CONTENT_TYPES.SHOP_SIGNUP, source: CMS_CONTENT_SOURCES.SHOP },
  Rewards: { code: CMS_CONTENT_TYPES.REWARDS_SIGNUP, source: CMS_CONTENT_SOURCES.REWARDS },
  UserAccount: { code: CMS_CONTENT_TYPES.ACCOUNT_SIGNUP, source: CMS_CONTENT_SOURCES.PROFILE },
};

function fetchSignupPrompt(screenName: string, { dispatch }: StoreAccess) {
  const prompt = SIGNUP_PROMPTS[screenName];
  if (!prompt) return;
  const { code, source } = prompt;
  const { SIGNUP_PAGE } = CMS_CONTENT_TYPES;
  dispatch(fetchContentfulContent(getContentFragment(code), SIGNUP_PAGE, source));
}

/** The content of a screen is asked for when the screen shows; an hour later it counts as old. */
export const cmsMiddleware = reactAfter({
  'navigation/SET_SCREEN': ({ screenName }, store) => {
    const { dispatch, getState } = store;
    // At a first start a screen shows before we know who is there, and most newcomers are guests.
    if (getState().userReducer.isAnonymous !== false) fetchSignupPrompt(screenName, store);
    // A screen ahead too, so that the sections don't push the button from under the finger.
    if (screenName === 'UserSubscriptions' || screenName === 'CancelSubscriptionBenefits') {
      const benefits = CMS_CONTENT_TYPES.CANCEL_BENEFITS_PAGE;
      dispatch(fetchContentfulContent(getDynamicPage(benefits), benefits));
    }
    if (screenName === 'Wallet') dispatch(fetchWalletPage());
  },

  // Who is signed out on Home stays there, so no change of screen brings the invitation.
  'user/ANONYMOUS/SET': ({ userAnonymous }, store) => {
    const { navigationReducer, cmsReducer } = store.getState();
    const isMissing = !cmsReducer.signupPage?.shop && cmsReducer.state !== STATES.FETCHING;
    const isHome = navigationReducer.screenName === 'Home';
    if (userAnonymous && isMissing && isHome) fetchSignupPrompt('Home', store);
  },

  'cms/contentful_content/SET': ({ contentType }, store) => {
    if (contentType !== CMS_CONTENT_TYPES.PLAN_CARD_COLLECTION) return;
    // At a first start the cards are here before anybody is signed in: the prices then come with the user.
    if (store.getState().loginReducer.isAuthorized) keepPricesCurrent(store, 'cmsMiddleware');
  },
});
