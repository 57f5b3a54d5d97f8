import { formatMoney } from '@/formatting/money';
import translate from '@/i18n';
import { mayHaveArrived } from '@/state/apiErrors';
import type { Failure } from '@/state/contract';
import type { RedeemedGiftCard } from '@/state/giftCard/actions';

export const tellCredit = (giftCard?: RedeemedGiftCard): string =>
  translate('coupon.giftCardApplied', { creditAmount: formatMoney(giftCard?.amount_redeemed) });

/** Only a refusal is about the code. After any other error the card may still be good. */
export const explainRefusal = (failure: Failure): string =>
  translate(mayHaveArrived(failure) ? 'errors.generic-error.title' : 'errors.giftCardError');
