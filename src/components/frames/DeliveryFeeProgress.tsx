/*
 * Shows how many dollars are missing with a bar, a note that the delivery is free, or only the
 * empty room. `progressOf` reduces the cart to amounts, `'free'` or `'unknown'`, and the component
 * picks the view by that. The view with the amounts also serves as the placeholder for the other
 * two, so the height need not change when the result does.
 */
import { View, type DimensionValue } from 'react-native';
import { shallowEqual } from 'react-redux';

import { formatCurrency } from '@/formatting/money';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { SERVICE_FEE_TYPES, type CartModel } from '@/state/cart/types';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { BaseText } from '@/components/kit/text/BaseText';
import { MovingView } from '@/components/kit/layout/MovingView';
import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { getColor, tailwind } from '@/components/kit/style';

/** How much the cart of the selected date lacks for a free delivery. It has its room from the start. */
export function DeliveryFeeProgress() {
  const defaultThreshold = useRemoteConfigValue(remoteConfigKeys.MIN_BASKET_THRESHOLD);
  const deliveryDate = useSelectedDeliveryDate();
  // `progressOf` builds a new object on each run; without `shallowEqual` equal amounts would still
  // cause a render after every change in the store.
  const progress = useAppSelector(
    (state) => progressOf(state.cartReducer[deliveryDate]?.cart, defaultThreshold),
    shallowEqual,
  );
  if (typeof progress === 'object') return <ProgressTowards {...progress} />;
  return (
    <View>
      <KeptRoom isAwaited={false}>
        <ProgressTowards spent={0} threshold={defaultThreshold} />
      </KeptRoom>
      {progress === 'free' && (
        <View style={tailwind('absolute inset-0 justify-center')}>
          <BaseText text={translate('cartScreen.cart.unlockFreeDelivery')} />
        </View>
      )}
    </View>
  );
}

interface Amounts {
  /** Dollars that count towards the threshold. */
  spent: number;
  /** Dollars from which the delivery is free. */
  threshold: number;
}

function ProgressTowards({ spent, threshold }: Amounts) {
  const missing = translate('cartScreen.cart.leftToSpend', {
    amount: formatCurrency({ amount: threshold - spent }),
  });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={missing}
      aria-valuemin={0}
      aria-valuemax={threshold}
      aria-valuenow={spent}
      style={tailwind('flex-row items-end mt-1')}
    >
      <View style={tailwind('flex-1')}>
        <BaseText text={missing} />
        <View style={TRACK}>
          <MovingView style={[FILL, { width: percent(spent / threshold) }]} />
        </View>
      </View>
      <BaseText text={formatCurrency({ amount: threshold })} />
    </View>
  );
}

/**
 * 30 of 40 dollars give "75%"; a negative share is held at 0.
 */
const percent = (share: number): DimensionValue => `${Math.max(0, share) * 100}%`;

/** Without a cart, or where a fee stands against its own threshold, there is nothing to promise. */
function progressOf(cart: CartModel = {}, defaultThreshold: number): Amounts | 'free' | 'unknown' {
  // A cart that is missing and one without fields are treated alike: nothing is known yet.
  if (Object.keys(cart).length === 0) return 'unknown';
  const fee = cart.serviceFees?.find(({ type }) => type === SERVICE_FEE_TYPES.DELIVERY);
  // Written as a negation so that an amount that is no number counts as free too.
  if (!fee || !(Number(fee.amount) > 0)) return 'free';
  // The fee's own threshold goes before the remote one, even if it is 0; no `spent` from 0 up is
  // below that, so the result is then `'unknown'`.
  const threshold = Number(fee.min_basket_threshold ?? defaultThreshold);
  // The discount lowers what counts only for a whitelisted coupon; with any other the full
  // subtotal counts.
  const spent = Number(
    (cart.coupon?.isCouponWhiteListed ? cart.discounted_subtotal : cart.subtotal) ?? 0,
  );
  // With a fee and a threshold of 40, a subtotal of 30 leaves 10 to spend. At 40 the fee still
  // stands, so the delivery is not called free.
  return spent < threshold ? { spent, threshold } : 'unknown';
}

const TRACK = {
  width: '90%',
  height: 10,
  marginVertical: 5,
  overflow: 'hidden',
  borderRadius: 5,
  backgroundColor: '#EAEAEA',
} as const;

/**
 * A new width is reached gradually, in 300 milliseconds.
 */
const FILL = {
  height: 10,
  borderRadius: 5,
  backgroundColor: getColor('teal'),
  transitionProperty: 'width',
  transitionDuration: 300,
} as const;
