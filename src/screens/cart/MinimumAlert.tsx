/*
 * Warns a flex member with a weekly delivery that the box is short of its minimum, naming the
 * minimum and the missing sum. The figures come from the cart's `progression`; a skipped week
 * shows nothing.
 */
import { Alert } from '@/components/kit/notices/Alert';
import { formatMoney } from '@/formatting/money';
import { useCartBySelectedDate, useCartCount } from '@/hooks/cart';
import { useIsWeekSkippedBySelectedDeliveryDate, useSelectedDeliveryType } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { MEMBERSHIP_CODE } from '@/state/delivery/subscriber';
import { isBelowMinimum } from '@/state/delivery/weeks/updates';

/** The service asks for more recipes, not for a sum. */
const NEEDS_RECIPES = 'cart.conditions.recipes.add-x-recipes-to-cart';

/** Tells a subscriber how much is missing before the week's box is sent. */
export function MinimumAlert() {
  const cart = useCartBySelectedDate();
  const isEmpty = useCartCount() === 0;
  const isSkipped = useIsWeekSkippedBySelectedDeliveryDate();
  const isWeekly = useSelectedDeliveryType() === 'weekly';
  const isFlexMember = useAppSelector(
    (state) => state.userReducer.user?.membership?.code === MEMBERSHIP_CODE.FLEX,
  );
  const { percent, missing_for_fulfillment, message_id } = cart.requirements?.progression ?? {};
  // Becomes NaN when the service sends no figure. `!(missing > 0)` below catches that as well as
  // zero, which `missing <= 0` would not.
  const missing = Number(missing_for_fulfillment);
  const isDue = isEmpty ? message_id !== NEEDS_RECIPES : isBelowMinimum(cart);
  if (!isDue || !(missing > 0) || isSkipped || !isWeekly || !isFlexMember) return null;

  const amountNeeded = formatMoney(missing);
  // At 0 percent the missing sum is the whole minimum. Otherwise the two parts are added: 19.50
  // missing and a subtotal of 25.50 give $45.
  const cartMinimum =
    percent === 0
      ? amountNeeded
      : formatMoney(missing + Number(cart.subtotal ?? 0), { decimalPlaces: 0 });
  const { alertDesc_part1: add, alertDesc_part2: more } = translate('cartScreen.cart.alertDesc');
  return (
    <Alert
      type="warn"
      alertStyleClasses="mt-3 rounded-md"
      title={translate('cartScreen.cart.flex.alertTitle', { cartMinimum })}
      desc={
        isEmpty
          ? translate('cartScreen.emptyCart.flexAlertDesc', { amountNeeded })
          : `${add} ${amountNeeded} ${more}`
      }
    />
  );
}
