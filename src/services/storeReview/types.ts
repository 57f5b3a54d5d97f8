/** The store's own question for a review. Whether it really shows one is the store's decision. */
export type StoreReview = {
  isAvailable(): Promise<boolean>;
  request(): Promise<void>;
};
