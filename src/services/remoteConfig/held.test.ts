import { remoteConfig } from './index.native';

/** As the real one: it has no values until one of its own calls has ended. */
const mockLibrary = {
  values: {},
  getRemoteConfig: () => ({}),
  getAll: () => mockLibrary.values,
  activate: jest.fn(async () => {
    mockLibrary.values = { ada_enabled: { asString: () => '1' } };
  }),
};

jest.mock('../vendors.native', () => ({ remoteConfigLibrary: () => mockLibrary }));

test('a phone gives what it holds without a network, and nothing where that fails', async () => {
  mockLibrary.activate.mockRejectedValueOnce(new Error('Nothing was ever fetched'));
  await expect(remoteConfig.held()).resolves.toEqual({});
  await expect(remoteConfig.held()).resolves.toEqual({ ada_enabled: { _value: '1' } });
});
