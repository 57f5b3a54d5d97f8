/*
 * Tests the discount sheet for a user who has a 30% and then a 20% discount. One test renders the
 * details alone and counts the sentence that promises further savings. The other opens the real
 * sheet through its ref, then takes its week out of the user's carts while it is open.
 */
import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useOrdersWithCouponDetails } from '@/hooks/coupons';
import { formatCouponValue } from '@/state/coupon/texts';
import { setDeliveryFromUser } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { discountArrives } from '@/testing/aCoupon';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { DiscountDetails } from './DiscountDetails';
import { DiscountInfo, type DiscountInfoHandle } from './DiscountInfo';

const [FIRST, SECOND] = ['2099-05-12', '2099-05-19'] as const;
const sheet = createRef<DiscountInfoHandle>();

function Week() {
  const { currentCoupon } = useOrdersWithCouponDetails(FIRST);
  return (
    <SafeAreaProvider>
      <DiscountInfo
        ref={sheet}
        deliveryDate={FIRST}
        couponValue={formatCouponValue(currentCoupon)}
      />
    </SafeAreaProvider>
  );
}

test.each([
  ['while another discount follows', [], 1],
  ['not with the last one', ['2099-05-05'], 0],
])('the details promise more savings: %s', async (_, usedOn, count) => {
  await openScreen(
    'Cart',
    () => <DiscountDetails couponValue="" isSkipped={false} onSelectMeals={() => {}} />,
    { after: [setUser(aSubscriber()), ...discountArrives([30, 20], usedOn)] },
  );
  expect(screen.queryAllByText(/You can continue saving/)).toHaveLength(count);
});

test('the sheet keeps its amount when the cut-off of its week passes', async () => {
  const user = aSubscriber({ carts: [aUserCart(FIRST), aUserCart(SECOND)] });
  const { dispatch } = await openScreen('Cart', Week, {
    after: [setUser(user), setDeliveryFromUser(user), ...discountArrives([30, 20])],
  });
  await act(() => sheet.current?.present());
  expect(screen.getByText('30% off')).toBeOnTheScreen();
  // Only the second week's cart remains, so the hook is now asked about a date without a cart. The
  // sheet must go on showing what it stored on opening.
  await act(() => dispatch(setUser({ ...user, carts: [aUserCart(SECOND)] })));
  expect(screen.getByText('30% off')).toBeOnTheScreen();
});
