/*
 * Checks that the outcome of sending a free box reaches the customer as a toast even when the
 * component that sent it is gone. The real hook runs on a store with the fetch middleware, while
 * the replies of the API are mocked and held back until after the unmount. One case has the gift
 * accepted, the other has it refused with a 400.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { toast } from '@/services/toast';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { useUserPromotions } from './promotions';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

test.each<[Reply, string]>([
  [{ body: {} }, 'kim@example.com: Congrats! 1 free meal box has been sent to your friend!'],
  [400, 'kim@example.com: A problem occurred, please try again'],
])('who leaves while a free box is sent hears whose it was (%j)', async (reply, text) => {
  // Spying again on the same method gives back the existing spy, so the calls of the case before
  // are cleared.
  const told = jest.spyOn(toast, 'show').mockClear();
  const offers = [{ body: { freebox: { remaining: 3 } } }, { body: { freebox: { remaining: 2 } } }];
  mockApi({ 'POST /user/7/promotion/freebox': [reply], 'GET /user/7/promotion': offers });
  const arrive = holdReplies();
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(aSubscriber()));
  const { result, unmount } = await renderHook(useUserPromotions, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // `void` drops the promise: the reply is still held, so waiting for it here would never end.
  await act(async () => void result.current.sendFreeBox('kim@example.com'));
  await unmount();
  arrive();
  await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
  expect(told.mock.calls[0]?.[0].text).toBe(text);
});
