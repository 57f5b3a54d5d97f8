import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { View } from 'react-native';

import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import { useCartBySelectedDate, useCartCount } from '@/hooks/cart';
import { useIsWeekSkippedBySelectedDeliveryDate, useSelectedDeliveryType } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { MEMBERSHIP_CODE } from '@/state/delivery/subscriber';
import { isBelowMinimum } from '@/state/delivery/weeks/updates';

/** The service asks for more recipes, not for a sum. */
const NEEDS_RECIPES = 'cart.conditions.recipes.add-x-recipes-to-cart';

/** Amounts, each written as it is shown. */
interface Minimum {
  /** From which the box is sent. */
  total: string;
  missing: string;
}

/** What a subscriber's box lacks before it is sent; nothing when that is enough, or no sum. */
export function useMissingMinimum(): Minimum | undefined {
  const cart = useCartBySelectedDate();
  const isEmpty = useCartCount() === 0;
  const isSkipped = useIsWeekSkippedBySelectedDeliveryDate();
  const isWeekly = useSelectedDeliveryType() === 'weekly';
  const isFlexMember = useAppSelector(
    (state) => state.userReducer.user?.membership?.code === MEMBERSHIP_CODE.FLEX,
  );
  const { percent, missing_for_fulfillment, message_id } = cart.requirements?.progression ?? {};
  const amount = Number(missing_for_fulfillment);
  const isDue = isEmpty ? message_id !== NEEDS_RECIPES : isBelowMinimum(cart);
  if (!isDue || !(amount > 0) || isSkipped || !isWeekly || !isFlexMember) return undefined;

  const missing = formatMoney(amount);
  const total =
    percent === 0
      ? missing
      : formatMoney(amount + Number(cart.subtotal ?? 0), { decimalPlaces: 0 });
  return { total, missing };
}

/** Says that the box is too small, and by how much. It takes the same room whatever the amounts are. */
export const MinimumNotice = ({ minimum }: { minimum?: Minimum }) => (
  <View>
    <KeptRoom isAwaited={false}>
      <Words total={LONGEST} missing={LONGEST} />
    </KeptRoom>
    {minimum && (
      <View role="alert" style={tailwind('absolute inset-0 justify-center')}>
        <Words {...minimum} />
      </View>
    )}
  </View>
);

function Words({ total: cartMinimum, missing: amountNeeded }: Minimum) {
  return (
    <View style={tailwind('flex-row items-center gap-2')}>
      <TriangleAlert size={20} color={getColor('orange-medium')} aria-hidden />
      <View style={tailwind('flex-1')}>
        <TitleText
          text={translate('cartScreen.cart.flex.alertTitle', { cartMinimum })}
          classes="text-xs"
          numberOfLines={0}
        />
        <BaseText
          text={translate('cartScreen.emptyCart.flexAlertDesc', { amountNeeded })}
          classes="text-xs text-black"
          numberOfLines={0}
        />
      </View>
    </View>
  );
}

const LONGEST = formatMoney(88.88);
