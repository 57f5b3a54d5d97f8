import { formatMoney } from '@/formatting/money';
import translate from '@/i18n';
import { mayHaveArrived } from '@/state/apiErrors';
import type { Failure } from '@/state/contract';
import type { RedeemedGiftCard } from '@/state/giftCard/actions';

export const tellCredit = (giftCard?: RedeemedGiftCard): string =>
  translate('coupon.giftCardApplied', { creditAmount: formatMoney(giftCard?.amount_redeemed) });

/** Only a refusal says something about the code: nobody should throw a good card away. */
export const explainRefusal = (failure: Failure): string =>
  translate(mayHaveArrived(failure) ? 'errors.generic-error.title' : 'errors.giftCardError');
