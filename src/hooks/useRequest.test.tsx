/*
 * Sends requests through the hook with the real expiry and fetch middleware over a mocked service.
 * Two uses of the hook share one store, which shows what belongs to a screen (its answer, its
 * pending state, its error) and what is common. The cases then cover a double press, a component
 * that has gone, an answer that is still fresh, and a sign-out during the wait.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { Answer } from '@/state/ask';
import { withExpiry } from '@/state/expiry/actions';
import { updateFlexSubscription } from '@/state/upsell/actions';
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { mockApi } from '@/testing/mockApi';
import { useRequest } from './useRequest';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

const CHANGED = { body: { id: 90 } };
const toPlan = (planId: number) => updateFlexSubscription(90, planId);

/**
 * Both hooks are drawn by one component, so they also unmount together. What they share is the
 * store; their state and their guard against a second press are separate.
 */
async function twoScreens() {
  const store = aStore(expiryMiddleware, fetchMiddleware);
  const hooks = await renderHook(() => ({ one: useRequest(), other: useRequest() }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return { store, ...hooks };
}

/**
 * Takes a function and not promises, so that the requests begin inside `act` and the state they
 * set is applied before a test looks at it.
 */
async function answersTo(send: () => Promise<Answer | undefined>[]) {
  let answers: (Answer | undefined)[] = [];
  await act(async () => void (answers = await Promise.all(send())));
  return answers;
}

test('each screen gets its own answer, after the resends and after the slices', async () => {
  // Plan 1 gets two 502s before the reply that counts, and its screen hears of that last one
  // alone. The 409 for plan 2 ends as a failure.
  mockApi({
    'PATCH /subscription/90/plan/1': [502, 502, CHANGED],
    'PATCH /subscription/90/plan/2': [409],
  });
  const { result } = await twoScreens();
  const { one, other } = result.current;
  expect(await answersTo(() => [one.send(toPlan(1)), other.send(toPlan(2))])).toMatchObject([
    {
      ok: true,
      action: { flex: { id: 90 } },
      state: { upsellReducer: { flex: { updateState: 'SUCCESS' } } },
    },
    { ok: false, error: { response: { status: 409 } } },
  ]);
  // The failure of one hook must not show in the other, though both went through the same slice.
  expect(result.current.one).toMatchObject({ isPending: false, error: undefined });
  expect(result.current.other.error).toBeDefined();
});

test('a second press sends nothing, and a screen that has gone hears nothing', async () => {
  const asked = mockApi({ 'PATCH /subscription/90/plan/1': [CHANGED] });
  const { result, unmount } = await twoScreens();
  const { send } = result.current.one;
  // The second call finds the first under way and gives undefined without reaching the service,
  // hence one request for two answers.
  const answers = await answersTo(() => [send(toPlan(1)), send(toPlan(1))]);
  expect([answers.map((answer) => answer?.ok), asked.length]).toEqual([[true, undefined], 1]);

  await unmount();
  // The request is still made here. Its answer is held back because the component is no longer
  // mounted.
  expect(await send(toPlan(1))).toBeUndefined();
});

test('what is still fresh is answered at once, and a sign-out ends the wait without a failure', async () => {
  const asked = mockApi({ 'PATCH /subscription/90/plan/1': [CHANGED] });
  const { result, store } = await twoScreens();
  const { send } = result.current.one;
  // Fresh for 60 seconds, so sending it again straight away is answered with success while the
  // service has still been asked once.
  const cached = withExpiry(toPlan(1), { entityName: 'plan', expiryInMs: 60_000 });
  await answersTo(() => [send(cached)]);
  expect(await answersTo(() => [send(cached)])).toMatchObject([{ ok: true }]);
  expect(asked).toHaveLength(1);

  // `send` runs as far as its wait before it returns, so it already follows the session when the
  // sign-out is dispatched.
  const answers = await answersTo(() => {
    const answer = send(toPlan(1));
    store.dispatch({ type: 'login/CLEAR' });
    return [answer];
  });
  // Pending is cleared before the sign-out is looked at, so the hook isn't left busy, and no error
  // is set.
  expect(answers).toEqual([undefined]);
  expect(result.current.one).toMatchObject({ isPending: false, error: undefined });
});
