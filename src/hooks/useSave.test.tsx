/*
 * Follows one save from a press to its end, with the task held open so that a test can leave, come
 * back, sign out or press again meanwhile. `saving` opens two forms over one store and one place,
 * and the second of them begins the save. The tests then settle the task and check who is told:
 * the open form through `onEnd`, a customer who has left through `tellWhoLeft`, or nobody.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { toast } from '@/services/toast';
import { aStore } from '@/testing/aStore';
import { useSave, type Ending, type SavePlace } from './useSave';

const tellWhoLeft = jest.fn<void, [outcome: string, sent: string]>();
const onEnd = jest.fn<void, [outcome: string, ending: Ending<string>]>();

async function saving() {
  const store = aStore();
  // Every run of `task` gets this same promise, so settling it once also decides any later save in
  // the test.
  const { promise, resolve, reject } = Promise.withResolvers<string>();
  const task = jest.fn((_: string) => promise);
  const place: SavePlace<string, string> = new WeakMap();
  const open = () =>
    renderHook(() => useSave({ task, onEnd, tellWhoLeft, place }), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
  // Opened before any save runs, so it has nothing to wait for and doesn't count among the forms
  // of the save that follows.
  const beside = await open();
  const { result, unmount } = await open();
  // Both values are sent before the next drawing. "a" begins the save, and "b" is dropped as a
  // second press.
  await act(async () => ['a', 'b'].forEach(result.current.save));
  return {
    store,
    result,
    beside: beside.result.current,
    open,
    unmount,
    task,
    end: () => act(async () => resolve('saved')),
    breakOff: () => act(async () => reject(new Error('A fault of ours'))),
  };
}

// The two mocks are shared by all tests, so their calls have to be forgotten in between.
beforeEach(() => jest.clearAllMocks());

test('a customer who stays hears the end of one save, however often they press', async () => {
  const { result, task, end } = await saving();
  expect(result.current).toMatchObject({ isSaving: true, outcome: undefined });
  await end();
  expect(onEnd.mock.calls).toEqual([['saved', { sent: 'a', isHere: true, isOwn: true }]]);
  expect(result.current).toMatchObject({ isSaving: false, outcome: 'saved' });
  expect([task.mock.calls.length, tellWhoLeft.mock.calls.length]).toEqual([1, 0]);
});

test('a customer who leaves is told how it ended', async () => {
  const { unmount, end } = await saving();
  await unmount();
  await end();
  expect(onEnd).not.toHaveBeenCalled();
  // The form beside it is still open, but it never waited for this save, so it doesn't keep the
  // message back.
  expect(tellWhoLeft.mock.calls).toEqual([['saved', 'a']]);
});

test('a customer who comes back waits for the same save, and can begin no second one', async () => {
  const { unmount, open, task, end } = await saving();
  await unmount();
  const { result } = await open();
  // The shared place leads the new form to the running save, and it joins the wait as it opens.
  // That is why "c" is ignored below, and why `isOwn` is false at the end.
  expect(result.current).toMatchObject({ isSaving: true, sentBefore: 'a' });
  await act(async () => result.current.save('c'));
  await end();
  expect(result.current).toMatchObject({ isSaving: false, outcome: 'saved' });
  expect([task.mock.calls, tellWhoLeft.mock.calls]).toEqual([[['a']], []]);
  expect(onEnd.mock.calls).toEqual([['saved', { sent: 'a', isHere: true, isOwn: false }]]);
});

test('what is entered on a page beside it is saved after it, once', async () => {
  const { beside, task, end } = await saving();
  // This form waits for neither value's predecessor yet, so both "c" and "d" queue behind "a".
  // Once "a" ends, "c" begins and becomes the form's own save; "d" then finds it running and is
  // dropped.
  await act(async () => {
    beside.save('c');
    beside.save('d');
  });
  expect(task.mock.calls).toEqual([['a']]);
  await end();
  expect(task.mock.calls).toEqual([['a'], ['c']]);
});

test('a customer who signs out is told nothing, and the form is free again', async () => {
  const { store, result, end } = await saving();
  await act(async () => void store.dispatch({ type: 'login/CLEAR' }));
  await end();
  // The end is noticed, so the form is no longer busy, but the outcome is not kept for a customer
  // who has gone.
  expect(result.current).toMatchObject({ isSaving: false, outcome: undefined });
  expect([onEnd, tellWhoLeft].map(({ mock }) => mock.calls)).toEqual([[], []]);
});

test('a task that throws counts as failed, and the form is free for another try', async () => {
  const told = jest.spyOn(toast, 'show');
  const { result, task, breakOff } = await saving();
  await breakOff();
  expect(told.mock.calls).toEqual([[expect.objectContaining({ type: 'error' })]]);
  expect(result.current).toMatchObject({ isSaving: false, outcome: undefined });
  // The promise is already rejected, so this try fails as well. What counts is that it could
  // begin.
  await act(async () => result.current.save('again'));
  expect(task.mock.calls).toEqual([['a'], ['again']]);
});
