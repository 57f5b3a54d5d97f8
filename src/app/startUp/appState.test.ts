/*
 * Counts the requests that a return to the app causes, with the real store, a fake clock and a
 * `fetch` that gives every request the same empty answer. The setup wires the return handler,
 * makes the first requests and measures one immediate return. Both tests share that store and
 * clock, so the second begins at the time the first has reached.
 */
import { vessimoPhone } from '@/services/device/browserPhone';
import { fetchNotices } from '@/state/cms/notices';
import { setAuthorization } from '@/state/login/actions';
import { startDeliveryDateRefresh } from '@/state/login/deliveryDateRefresh';
import { store } from '@/store/store';
import { refreshOnReturn } from './appState';
import { requestContents } from './contents';

jest.mock('@/services/identity', () => ({
  identity: { currentUser: () => null, getIdToken: async () => undefined },
}));

const MINUTE = 60_000;
/** Contents without an entry, and the record of a guest. */
const ANSWER = { data: { collection: { items: [] } }, id: null };
const ask = jest.fn(async (_url: string) => Response.json(ANSWER));

const pause = (time = 1) => jest.advanceTimersByTimeAsync(time);

async function requestsAtReturn() {
  ask.mockClear();
  vessimoPhone.comeBack();
  await pause();
  return ask.mock.calls.length;
}

let requestsAtFirstReturn: number;

beforeAll(async () => {
  jest.useFakeTimers();
  global.fetch = ask as unknown as typeof fetch;
  refreshOnReturn(store, () => undefined);
  requestContents(store);
  store.dispatch(fetchNotices());
  await pause();
  requestsAtFirstReturn = await requestsAtReturn();
});

test('a return after an hour asks for the news, and one after a moment for nothing', async () => {
  expect(requestsAtFirstReturn).toBe(0);
  expect(await requestsAtReturn()).toBe(0);
  // Moves the clock without running timers, so what is counted next comes from the return itself.
  jest.setSystemTime(Date.now() + 61 * MINUTE);
  // The message to everybody, the offers, and what concerns the deliveries.
  expect(await requestsAtReturn()).toBe(3);
});

test('the dates are read once at a return, though it was time for that anyway', async () => {
  store.dispatch(setAuthorization({ isAuthorized: true }));
  startDeliveryDateRefresh(store);
  // One millisecond short of five minutes. The minute after the return crosses that mark, where a
  // timer that wasn't restarted would read a second time.
  await pause(5 * MINUTE - 1);
  ask.mockClear();
  vessimoPhone.comeBack();
  await pause(MINUTE);
  const reads = ask.mock.calls.filter(([url]) => /\/user(\?|$)/.test(url));
  expect(reads).toHaveLength(1);
  store.dispatch(setAuthorization({ isAuthorized: false }));
});
