import translate from '@/i18n';
import { toast } from '@/services/toast';
import { getErrorFromResponse } from './apiErrors';
import type { Failure } from './contract';
import { ERROR_CODES } from './errorCodes';

/**
 * Why a change was not made: the service's reason where it gave one that we know. If the service refuses even
 * a single unit, the product has sold out.
 */
export function complaintOf(
  failure?: Failure,
  otherwise = translate('cartChange.failed'),
  units?: number,
): string {
  switch (getErrorFromResponse(failure)) {
    case ERROR_CODES.DELIVERY_DATE_UNAVAILABLE:
      return translate('cartChange.weekClosed');
    case ERROR_CODES.ITEM_UNAVAILABLE:
      return translate(units === 1 ? 'buttons.outofStock' : 'cartChange.itemUnavailable');
    default:
      return otherwise;
  }
}

export const complain = (text: string): void =>
  toast.show({ type: 'error', text, position: 'top' });
