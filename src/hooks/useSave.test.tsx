import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { aStore } from '@/testing/aStore';
import { useSave } from './useSave';

const tellWhoLeft = jest.fn<void, [string]>();

async function saving() {
  const store = aStore();
  const { promise, resolve } = Promise.withResolvers<string>();
  const task = jest.fn(() => promise);
  const { result, unmount } = await renderHook(() => useSave(task, tellWhoLeft), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  let answers: Promise<(string | undefined)[]> = Promise.resolve([]);
  await act(async () => {
    answers = Promise.all([result.current.save(), result.current.save()]);
  });
  return { store, result, unmount, task, end: () => act(async () => resolve('saved')), answers };
}

beforeEach(() => tellWhoLeft.mockClear());

test('who stays gets the outcome of one save, however often they press', async () => {
  const { result, task, end, answers } = await saving();
  expect(result.current).toMatchObject({ isSaving: true, outcome: undefined });
  await end();
  expect(await answers).toEqual(['saved', undefined]);
  expect(result.current).toMatchObject({ isSaving: false, outcome: 'saved' });
  expect([task.mock.calls.length, tellWhoLeft.mock.calls.length]).toEqual([1, 0]);
});

test('who leaves is told how it ended', async () => {
  const { unmount, end, answers } = await saving();
  await unmount();
  await end();
  expect(await answers).toEqual([undefined, undefined]);
  expect(tellWhoLeft.mock.calls).toEqual([['saved']]);
});

test('who signs out is told nothing, and the form is free again', async () => {
  const { store, result, end, answers } = await saving();
  await act(async () => void store.dispatch({ type: 'login/CLEAR' }));
  await end();
  expect(await answers).toEqual([undefined, undefined]);
  expect(result.current).toMatchObject({ isSaving: false, outcome: undefined });
  expect(tellWhoLeft).not.toHaveBeenCalled();
});
