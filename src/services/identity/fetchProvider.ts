import { fetchedForSure } from '@/utilities/fetchedForSure';

/** The first screen does without the provider's client. It is large, and has a script of its own. */
export const fetchProvider = async () =>
  (await fetchedForSure(() => import('./provider'))).provider;
