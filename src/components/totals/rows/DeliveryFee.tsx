/*
 * Draws the delivery row and picks the text of its tooltip. The amount comes from the caller,
 * while the threshold and the usual fee are looked up in the selected cart by `type`. An absent
 * amount counts as free.
 */
import { formatCurrency } from '@/formatting/money';
import { useCartBySelectedDate } from '@/hooks/cart';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import translate from '@/i18n';
import { SERVICE_FEE_TYPES, type ServiceFee } from '@/state/cart/types';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { DEFAULT_FEE_AMOUNTS, feeOf } from '../fees';
import { InvoiceContainer, isNothing, NOTHING, type Amount } from './InvoiceContainer';
import { rowTooltip } from './RowTooltip';

interface Props {
  amount?: Amount;
  /** The fee of the cart that pays for the delivery. */
  type?: ServiceFee['type'];
}

export function DeliveryFee({ amount = NOTHING, type = SERVICE_FEE_TYPES.DELIVERY }: Props) {
  const cart = useCartBySelectedDate();
  const defaultThreshold = useRemoteConfigValue(remoteConfigKeys.MIN_BASKET_THRESHOLD);
  const fee = feeOf(cart, type);
  const isFree = isNothing(amount);
  // A whitelisted coupon makes the discounted subtotal count towards the threshold; otherwise the
  // full subtotal does.
  const basket = cart.coupon?.isCouponWhiteListed ? cart.discounted_subtotal : cart.subtotal;
  // The fee's own threshold goes before the configured one. With a threshold of 60 and a basket of
  // 45, 15 is missing; an absent basket counts as 0.
  const missing = Number(fee?.min_basket_threshold ?? defaultThreshold) - Number(basket ?? 0);
  const label = translate('checkoutScreen.orderTotal.delivery');

  // The order matters: a free delivery never asks for more spending, and a minimum-basket fee
  // names the whole threshold, not the part still missing. The comparison below is negated so that
  // NaN, from a threshold that is no number, also ends in the general text.
  const explanation = () => {
    if (isFree) return translate('tooltip.deliveryFee.freeDelivery');
    if (type === SERVICE_FEE_TYPES.MINIMUM_BASKET) {
      const min = formatCurrency({ amount: fee?.min_basket_threshold ?? defaultThreshold });
      return translate('tooltip.deliveryFee.description', { min });
    }
    // A fee that no larger box would waive: there is no amount to promise.
    if (!(missing > 0)) return translate('checkoutScreen.orderTotal.tooltips.deliveryFee');
    const leftToSpend = formatCurrency({ amount: missing });
    return translate('tooltip.deliveryFee.spendMore', { leftToSpend });
  };

  return (
    <InvoiceContainer
      testID="order-total__small-order-fee"
      label={label}
      amount={amount}
      discountedAmount={fee?.default_service_fee_amount ?? DEFAULT_FEE_AMOUNTS.DELIVERY_FEE}
      priceType="delivery"
      amountClasses={isFree ? 'font-bold text-red-500' : ''}
      tooltipRender={rowTooltip({
        testID: 'order-total__small-order-fee-tooltip',
        about: label,
        description: explanation(),
      })}
    />
  );
}
