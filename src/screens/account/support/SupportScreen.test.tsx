/*
 * Checks what the support screen passes to the chat: nothing about the customer without a token,
 * the reloaded credit, and a record that fills up as data arrives. ChatView is replaced by a mock
 * that draws nothing, and the tests read the props of its latest render.
 */
import { act, waitFor } from '@testing-library/react-native';

import { identity } from '@/services/identity';
import { ChatView } from '@/services/supportChat';
import { setExtraUserInfo, setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { plansArrive } from '@/testing/aPlan';
import { aSubscriber } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { openScreen } from '@/testing/openScreen';
import { SupportScreen } from './SupportScreen';

// Jest moves these calls above the imports, so the helper is loaded inside the factory.
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());
jest.mock('@/services/supportChat', () => ({ ChatView: jest.fn(() => null) }));

const open = () => openScreen('Login', SupportScreen, { after: [setUser(aSubscriber())] });
/**
 * Gives the props of the last render, so it has to be called again after each change.
 */
const handed = () => jest.mocked(ChatView).mock.lastCall?.[0];

// The tests share one mocked identity. Signing out keeps a login from reaching the next test,
// which may expect no token.
afterEach(async () => {
  if (identity.currentUser()) await identity.signOut();
});

test('without a token the chat opens, and is told nothing about the customer', async () => {
  await open();
  expect(handed()).toMatchObject({
    handle: 'vessimo',
    language: 'en',
    metaFields: undefined,
    sensitiveMetaFields: undefined,
  });
});

test('the team gets the credit as it is when the chat opens', async () => {
  await identity.login('ann@example.com', 'secret');
  // The store starts with 12.50 and the service answers 37.50, so seeing 37.50 proves that the
  // record was loaded again. The fetch middleware is passed in so that the request is really made.
  mockApi({ 'GET /user/7/info': [{ body: { credit_balance: '37.50' } }] });
  await openScreen('Login', SupportScreen, {
    after: [setUser(aSubscriber()), setExtraUserInfo({ credit_balance: '12.50' })],
    middlewares: [fetchMiddleware],
  });
  await waitFor(() => expect(handed()?.metaFields).toMatchObject({ creditBalance: '37.50' }));
});

test('the chat is told what is known, and the rest when it arrives', async () => {
  await identity.login('ann@example.com', 'secret');
  const { dispatch } = await open();
  const ann = { name: 'Ann Tremblay', user_id: 7, email: 'ann@example.com', app: true };
  // The strict comparison also fails on keys that are present but undefined, so details that
  // aren't known yet must be left out altogether.
  expect(handed()?.metaFields).toStrictEqual(ann);
  expect(handed()?.sensitiveMetaFields).toStrictEqual({ auth_token: 'ann' });

  await act(async () => {
    dispatch(plansArrive());
    dispatch(
      setExtraUserInfo({
        credit_balance: '12.50',
        customer_type: 'flex',
        facility: null,
        life_time_spend: '410.00',
        postal_code: 'H4T 0A1',
        total_cash_revenue: '385.00',
        total_flex_orders: 3,
        total_on_demand_orders: 0,
        total_orders: 4,
      }),
    );
  });
  // The facility was null and has no key here, while the 0 on-demand orders are kept: a missing
  // value is dropped, but a zero is not. The prices belong together, as 16 × 11.49 = 183.84.
  expect(handed()?.metaFields).toStrictEqual({
    ...ann,
    creditBalance: '12.50',
    customerType: 'flex',
    lifeTimeSpend: '410.00',
    postalCode: 'H4T 0A1',
    totalCashRevenue: '385.00',
    totalFlexOrders: 3,
    totalOnDemandOrders: 0,
    totalOrders: 4,
    planName: 'family_4_4',
    pricePerServing: '11.49',
    weeklyBoxPrice: '183.84',
  });
});
