import { importWithRetry } from '@/utilities/importWithRetry';

/** The first screen does without the provider's client. It is large, and has a script of its own. */
export const fetchProvider = async () =>
  (await importWithRetry(() => import('./provider'))).provider;
