/*
 * Answers from the browser's phone settings whether a review is possible, and merely counts the
 * requests.
 */
import { phoneRecord, phoneSettings } from '../device/browserPhone';
import type { StoreReview } from './types';

export type { StoreReview } from './types';

export const storeReview: StoreReview = {
  isAvailable: async () => phoneSettings.hasStoreReview,
  async request() {
    phoneRecord.reviewRequests += 1;
  },
};
