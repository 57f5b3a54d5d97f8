/*
 * Checks what happens to a gift whose sender leaves the page before the answer is there.
 * `annLeaves` plays the common part: it mounts the hook, sends to Kim, unmounts while the reply is
 * held, and returns the handles to go on with. One test then stays away and expects a toast; the
 * other mounts the hook again and expects the field to take over the pending request without a
 * toast.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { useUserPromotions } from '@/hooks/promotions';
import { toast } from '@/services/toast';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { useGiving, type GivingPlace } from './useGiving';

// Jest lifts this call above the imports, so the modules under test get this identity from the
// start.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

const KIM = 'kim@example.com';
/**
 * Outside the component, as in `FreeBoxSection`: both mounts must share it, or the second couldn't
 * find what the first began.
 */
const place: GivingPlace = new WeakMap();

/** Ann sends a free box to Kim, and closes the page before the answer comes. */
async function annLeaves(reply: Reply) {
  // Cleared, because a spy set up by an earlier case would still hold its calls.
  const told = jest.spyOn(toast, 'show').mockClear();
  // The second answer has one box fewer, 2 in place of 3, as after a gift.
  const offers = [{ body: { freebox: { remaining: 3 } } }, { body: { freebox: { remaining: 2 } } }];
  const asked = mockApi({
    'POST /user/7/promotion/freebox': [reply],
    'GET /user/7/promotion': offers,
  });
  // Held before the button is pressed, so that the unmount surely comes while the request is
  // pending.
  const arrive = holdReplies();
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(aSubscriber()));
  const open = () =>
    renderHook(() => useGiving(useUserPromotions().sendFreeBox, place), {
      // Both mounts get the same store, since leaving a page doesn't reset the app's state.
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
  const { result, unmount } = await open();
  await act(async () => result.current.onInputButtonPress(KIM));
  await unmount();
  // Counts at the time of the call, so a test can ask again after more presses.
  const sent = () => asked.filter(({ call }) => call.startsWith('POST')).length;
  return { told, arrive, open, sent };
}

test.each<[Reply, string]>([
  [{ body: {} }, `${KIM}: Congrats! 1 free meal box has been sent to your friend!`],
  [400, `${KIM}: A problem occurred, please try again`],
])('leaving while a free box is sent still tells whose it was (%j)', async (reply, text) => {
  const { told, arrive } = await annLeaves(reply);
  arrive();
  await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
  expect(told.mock.calls[0]?.[0].text).toBe(text);
});

// The last value is what the field holds afterwards: empty after a success, Kim's address after a
// refusal, ready for another try.
test.each<[Reply, string]>([
  [{ body: {} }, ''],
  [400, KIM],
])('a customer who comes back meanwhile waits for the same one (%j)', async (reply, left) => {
  const { told, arrive, open, sent } = await annLeaves(reply);
  const { result } = await open();
  expect(result.current).toMatchObject({ inputValue: KIM, isSending: true });
  // A press while the first request is pending must not send a second box, hence the single POST
  // expected below.
  await act(async () => result.current.onInputButtonPress(KIM));
  arrive();
  await waitFor(() => expect(result.current.isSending).toBe(false));
  expect(result.current.inputValue).toBe(left);
  expect([sent(), told.mock.calls]).toEqual([1, []]);
});
