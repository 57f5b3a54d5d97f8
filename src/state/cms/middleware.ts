import { getContentFragment, getDynamicPage, sharePageFAQQuery } from '@/services/content';
import { ask } from '../ask';
import { reactAfter, type AppMiddleware } from '../contract';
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

/** The content of a screen is asked for when the screen shows; an hour later it counts as old. */
export const cmsMiddleware: AppMiddleware = (store) => {
  const onTheirWay = new Set<string>();

  function fetchSignupPrompt(screenName: string) {
    const prompt = SIGNUP_PROMPTS[screenName];
    if (!prompt || onTheirWay.has(screenName)) return;
    const { code, source } = prompt;
    const { SIGNUP_PAGE } = CMS_CONTENT_TYPES;
    onTheirWay.add(screenName);
    const request = fetchContentfulContent(getContentFragment(code), SIGNUP_PAGE, source);
    void ask(store, request).then(() => onTheirWay.delete(screenName));
  }

  return reactAfter({
    'navigation/SET_SCREEN': ({ screenName }, { dispatch, getState }) => {
      // At a first start a screen shows before we know who is there, and most newcomers are guests.
      if (getState().userReducer.isAnonymous !== false) fetchSignupPrompt(screenName);
      // A screen ahead too, so that the sections don't push the button from under the finger.
      if (screenName === 'UserSubscriptions' || screenName === 'CancelSubscriptionBenefits') {
        const benefits = CMS_CONTENT_TYPES.CANCEL_BENEFITS_PAGE;
        dispatch(fetchContentfulContent(getDynamicPage(benefits), benefits));
      }
      if (screenName === 'Wallet') dispatch(fetchWalletPage());
      // The questions about sharing are held for these pages, though neither shows them.
      if (screenName === 'UnifiedReferral' || screenName === 'ShareWithFriends') {
        dispatch(fetchContentfulContent(sharePageFAQQuery(), 'profileSharePage'));
      }
    },

    // A customer who is signed out on Home stays there, so no change of screen brings the invitation.
    'user/ANONYMOUS/SET': ({ userAnonymous }, { getState }) => {
      const { navigationReducer, cmsReducer } = getState();
      const isMissing = navigationReducer.screenName === 'Home' && !cmsReducer.signupPage?.shop;
      if (userAnonymous && isMissing) fetchSignupPrompt('Home');
    },

    'cms/contentful_content/SET': ({ contentType }) => {
      if (contentType !== CMS_CONTENT_TYPES.PLAN_CARD_COLLECTION) return;
      // At a first start the cards are here before anybody is signed in: the prices then come with the user.
      if (store.getState().loginReducer.isAuthorized) keepPricesCurrent(store, 'cmsMiddleware');
    },
  })(store);
};
