import type { AppAction } from '../contract';
import { aStore } from '@/testing/aStore';
import { setScreen } from '../navigation/actions';
import { setContentfulContent } from './actions';
import { cmsMiddleware } from './middleware';

const anonymous = (userAnonymous: boolean): AppAction => ({
  type: 'user/ANONYMOUS/SET',
  userAnonymous,
});

const opened = (screenName: string, ...before: AppAction[]) => {
  const { dispatch, actions } = aStore(cmsMiddleware);
  before.forEach(dispatch);
  dispatch(setScreen({ screenName, previousScreenName: null }));
  return actions.flatMap((action) =>
    'expiryOptions' in action && action.expiryOptions ? [action.expiryOptions.entityName] : [],
  );
};

test('guests are invited on the screens where they would want an account', () => {
  expect(opened('Home', anonymous(true))).toEqual(['signupPage-shop']);
  expect(opened('Home')).toEqual(['signupPage-shop']);
  expect(opened('Rewards', anonymous(true))).toEqual(['signupPage-rewards']);
  expect(opened('Rewards')).toEqual([]);
  expect(opened('UserAccount', anonymous(true))).toEqual(['signupPage-profile']);
  expect(
    ['Home', 'Rewards', 'UserAccount'].flatMap((name) => opened(name, anonymous(false))),
  ).toEqual([]);
  expect(opened('Wallet', anonymous(false))).toEqual(['wallet-index']);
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
  dispatch(cards);
  expect(asked()).toBe(0);
  dispatch({ type: 'login/SET_AUTHORIZATION', isAuthorized: true, params: {} });
  dispatch(cards);
  expect(asked()).toBe(1);
});
