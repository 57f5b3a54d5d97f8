import { crashReporter } from '@/services/crashReporter';
import { storeReview } from '@/services/storeReview';
import { toError } from '@/utilities/toError';
import type { Dispatch, StoreAccess } from '../contract';
import { setCartCounter, setSkipUnskipCounter, setUserAppReview } from './actions';

/** The counts at which the customer is asked for a review: reached once, passed for good. */
const MAX_ADD_TO_CART_FOR_APP_REVIEW = 10;
const MAX_SKIP_UNSKIP_FOR_APP_REVIEW = 5;

const COUNTERS = {
  cartCounter: { limit: MAX_ADD_TO_CART_FOR_APP_REVIEW, save: setCartCounter },
  skipUnskipCounter: { limit: MAX_SKIP_UNSKIP_FOR_APP_REVIEW, save: setSkipUnskipCounter },
};

/** The customer has added a product, or has skipped a week or taken it back, once more. */
export function countTowardsReview(
  { dispatch, getState }: StoreAccess,
  counter: keyof typeof COUNTERS,
): void {
  const { [counter]: before, isAppReviewed } = getState().userReducer.appReview ?? {};
  const { limit, save } = COUNTERS[counter];
  const count = (Number(before) || 0) + 1;
  dispatch(save(count));
  if (count === limit && !isAppReviewed) void sendAppReview(dispatch);
}

/** Has the store ask for a review. Where it cannot, nothing is recorded. Never rejects. */
export async function sendAppReview(dispatch: Dispatch = () => undefined): Promise<void> {
  try {
    if (!(await storeReview.isAvailable())) return;
    await storeReview.request();
    dispatch(setUserAppReview());
  } catch (error) {
    crashReporter.recordError(toError(error), 'store-review');
  }
}
