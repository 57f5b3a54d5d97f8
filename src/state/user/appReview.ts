import { crashReporter } from '@/services/crashReporter';
import { storeReview } from '@/services/storeReview';
import type { Dispatch } from '../contract';
import { toError } from '@/utilities/toError';
import { setUserAppReview } from './actions';

/** The counts at which the customer is asked for a review: reached once, passed for good. */
export const MAX_ADD_TO_CART_FOR_APP_REVIEW = 10;
export const MAX_SKIP_UNSKIP_FOR_APP_REVIEW = 5;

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
