import { send } from './requests';

const REQUEST = { url: 'https://service/skip', init: { method: 'POST', headers: {} } };

afterEach(() => void jest.useRealTimers());

test('the log-in page of a hotel is no success, even where nothing is read of the reply', async () => {
  global.fetch = async () =>
    new Response('\n<!doctype html><h1>Welcome</h1>', { headers: { 'content-type': 'text/html' } });
  await expect(send(REQUEST)).rejects.toThrow('A web page came in place of a reply');
});

test('JSON is read as such, whatever the server calls it', async () => {
  global.fetch = async () =>
    new Response('{"minimal": "2.0"}', { headers: { 'content-type': 'text/html' } });
  expect(await send(REQUEST)).toEqual({ minimal: '2.0' });
});

test('a request without an answer is given up after 30 seconds', async () => {
  jest.useFakeTimers();
  let signal: AbortSignal | null | undefined;
  global.fetch = (_, init) => new Promise(() => void (signal = init?.signal));
  const outcome = jest.fn();
  send(REQUEST).catch(outcome);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(outcome).toHaveBeenCalledWith(new Error('No answer within 30 seconds'));
  expect(signal?.aborted).toBe(true);
});
