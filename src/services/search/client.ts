import { liteClient } from 'algoliasearch/lite';
import { getLanguageCode } from '@/i18n/language';
import { isRecord } from '@/utilities/records';
import { withTimeout } from '@/utilities/withTimeout';
import { config } from '../config';
import { localeToV3IndexMap } from './indices';
import { readAnswer } from './readAnswer';
import type { SearchAnswer, SearchParams } from './types';

/** Says what went wrong and nothing of the request: the client's own errors carry it along. */
export class SearchFailure extends Error {
  /** The service does not take this key, or no longer. */
  isKeyRefused = false;
}

export const NOTHING_FOUND: SearchAnswer = {
  hits: [],
  facets: { categories: [], allergens: [] },
};

/** Searches the products of the app's language, with the key of a delivery date. */
export async function searchProducts(apiKey: string, params: SearchParams): Promise<SearchAnswer> {
  // Opening the menu is not a search: in the statistics it would bury those that people make.
  if (params.analytics && !params.query) return NOTHING_FOUND;
  const indexName = localeToV3IndexMap[getLanguageCode()];
  try {
    const reply = clientOf(apiKey).search({ requests: [{ indexName, ...params }] });
    return readAnswer(await withTimeout(reply));
  } catch (thrown) {
    const { message, status } = isRecord(thrown) ? thrown : {};
    const failure = new SearchFailure(String(message ?? thrown).replaceAll(apiKey, '*****'));
    failure.isKeyRefused =
      status === 401 ||
      status === 403 ||
      // An expired key is called a bad request.
      (status === 400 && failure.message.includes('validUntil'));
    throw failure;
  }
}

type Client = ReturnType<typeof liteClient>;
type Options = NonNullable<Parameters<typeof liteClient>[2]>;

/** Kept between searches, because it learns which of the vendor's hosts answer. */
let latest: Client | undefined;

function clientOf(apiKey: string): Client {
  if (latest?.apiKey !== apiKey) {
    latest = liteClient(config.search.appId, apiKey, {
      ...hostsOf(config.search.url),
      // Addresses end up in logs.
      authMode: 'WithinHeaders',
      // The client's second is too little for a phone on the bus.
      timeouts: { connect: 5_000, read: 10_000, write: 10_000 },
      // Its own cache would keep every reply for good, also a broken one.
      responsesCache: NO_CACHE,
    });
  }
  return latest;
}

function hostsOf(address: string): Pick<Options, 'hosts'> {
  if (!address) return {};
  const [scheme, url = ''] = address.split('://');
  return { hosts: [{ url, protocol: scheme === 'http' ? 'http' : 'https', accept: 'readWrite' }] };
}

const NO_CACHE: Options['responsesCache'] = {
  get: (_key, ask) => ask(),
  set: async (_key, value) => value,
  delete: async () => {},
  clear: async () => {},
};
