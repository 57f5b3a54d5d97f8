/*
 * Checks the browser's crash reporter against a stubbed `fetch`: what a report's body carries, and
 * that a failed request stays silent.
 */
import { crashReporter } from '.';

const send = jest.spyOn(globalThis, 'fetch');
/** Reports go out once the app has a free moment. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 10));

// Forgets the calls of the test before, so that `calls[0]` and the count of one belong to the
// running test.
beforeEach(() => send.mockClear());
afterAll(() => send.mockRestore());

test('reports the error itself and nothing that hangs on it', async () => {
  send.mockResolvedValue(new Response(null, { status: 204 }));
  crashReporter.setUserId('12');
  const error = Object.assign(new Error('No dinner'), { config: { headers: 'Bearer secret' } });

  crashReporter.recordError(error, 'cart/ERROR');
  await aMoment();

  const body = String(send.mock.calls[0]?.[1]?.body);
  expect(JSON.parse(body)).toMatchObject({ name: 'cart/ERROR', message: 'No dinner', user: '12' });
  expect(body).not.toContain('secret');
});

test('a report that cannot be sent is let go', async () => {
  send.mockRejectedValue(new Error('Off line'));

  expect(() => crashReporter.recordError(new Error('No dinner'), 'cart/ERROR')).not.toThrow();
  // An unhandled rejection or a second attempt would come only after the call returned.
  await aMoment();

  expect(send).toHaveBeenCalledTimes(1);
});
