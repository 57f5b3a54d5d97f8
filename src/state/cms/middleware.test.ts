/*
 * Runs the middleware in a test store and reads from the recorded actions which content it asked
 * for. Who is there is set first, then the screen, since the reaction to a screen looks at the
 * user as known at that moment.
 */
import type { AppAction } from '../contract';
import { aStore } from '@/testing/aStore';
import { setScreen } from '../navigation/actions';
import { setContentfulContent } from './actions';
import { cmsMiddleware } from './middleware';
import { fetchWalletPage } from './walletPage';

const anonymous = (userAnonymous: boolean): AppAction => ({
  type: 'user/ANONYMOUS/SET',
  userAnonymous,
});

const opened = (screenName: string, ...before: AppAction[]) => {
  const { dispatch, actions } = aStore(cmsMiddleware);
  before.forEach(dispatch);
  dispatch(setScreen({ screenName, previousScreenName: null }));
  // Actions without expiry options, such as those for the user and the screen, drop out, so an
  // exact comparison also shows that nothing else was requested.
  return actions.flatMap((action) =>
    'expiryOptions' in action && action.expiryOptions ? [action.expiryOptions.entityName] : [],
  );
};

test.each([
  ['Home', 'signupPage-shop'],
  ['Rewards', 'signupPage-rewards'],
  ['UserAccount', 'signupPage-profile'],
])('a guest is invited on %s, also before we know that it is one', (screenName, invitation) => {
  expect(opened(screenName, anonymous(true))).toEqual([invitation]);
  // Nobody has been named yet, and only a definite `false` keeps the invitation back.
  expect(opened(screenName)).toEqual([invitation]);
  expect(opened(screenName, anonymous(false))).toEqual([]);
});

test('a customer who is signed out on Home is invited there, once, whatever else is on its way', () => {
  const { dispatch, actions } = aStore(cmsMiddleware);
  dispatch(anonymous(false));
  dispatch(setScreen({ screenName: 'Home', previousScreenName: null }));
  dispatch(fetchWalletPage());
  // Emptied in place, because the store goes on recording into this same array.
  actions.length = 0;
  dispatch(anonymous(true));
  dispatch(anonymous(true));
  // The second sign-out finds the shop prompt still missing, but its request is already on its
  // way. The wallet request has left the shared `state` at FETCHING, which must not hold the
  // invitation back.
  expect(actions).toMatchObject([
    { type: 'user/ANONYMOUS/SET' },
    { expiryOptions: { entityName: 'signupPage-shop' } },
    { type: 'user/ANONYMOUS/SET' },
  ]);
});

test.each([
  ['Wallet', 'wallet-index'],
  ['UnifiedReferral', 'profileSharePage-index'],
  ['ShareWithFriends', 'profileSharePage-index'],
])('%s gets its content', (screenName, content) => {
  expect(opened(screenName, anonymous(false))).toEqual([content]);
});

test.each(['UserSubscriptions', 'CancelSubscriptionBenefits'])(
  'a subscriber on %s gets the reasons to stay',
  (screenName) => {
    expect(opened(screenName, anonymous(false))).toEqual(['cancel-benefits-page-index']);
  },
);

test('new plan cards bring new prices, once there is somebody to ask for', () => {
  const { dispatch, actions } = aStore(cmsMiddleware);
  const cards = setContentfulContent(
    { data: { planPageCollection: { items: [] } } },
    { contentType: 'planCardCollection', source: 'index' },
  );
  const asked = () => actions.filter(({ type }) => type === 'upsell/PLAN_PRICES_FETCHING').length;
  // The same action is sent twice, so the authorization in between is all that makes the count go
  // from 0 to 1.
  dispatch(cards);
  expect(asked()).toBe(0);
  dispatch({ type: 'login/SET_AUTHORIZATION', isAuthorized: true, params: {} });
  dispatch(cards);
  expect(asked()).toBe(1);
});
