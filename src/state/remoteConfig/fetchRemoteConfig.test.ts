/*
 * Follows one start without a network: the failed fetch leaves the held values in force, and the
 * repeat replaces them.
 */
import { remoteConfig } from '@/services/remoteConfig';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { fetchRemoteConfig } from './fetchRemoteConfig';

test('what the phone still holds is in force until the values can be had', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest
    .spyOn(remoteConfig, 'held')
    .mockResolvedValueOnce({ ada_enabled: { _value: '1' } })
    .mockRejectedValueOnce(new Error('Nothing is held'));
  // Fails once and then succeeds, so the '2' of the repeat can only come from the service: by then
  // reading the held values fails.
  const ask = jest
    .spyOn(remoteConfig, 'fetchAndActivate')
    .mockRejectedValueOnce(new Error('No network'))
    .mockResolvedValueOnce({ ada_enabled: { _value: '2' } });
  const store = aStore(fetchMiddleware);
  const value = () => store.getState().remoteConfigReducer.params?.ada_enabled?._value;

  // Not awaited yet, so that the next check sees only what was asked for synchronously.
  const end = fetchRemoteConfig(store);
  // At a start nothing may be asked for before the values.
  expect(ask).toHaveBeenCalledTimes(1);
  await end;
  expect(value()).toBe('1');
  store.dispatch({ type: 'REPEAT_FAILED_READS' });
  await jest.runAllTimersAsync();
  expect(value()).toBe('2');
});
