/*
 * Checks the banner through `MultiBoxPromo` on an opened screen with plans in the store, and the
 * countdown by itself under fake timers. The expected texts follow from the amounts in `BOXES`, so
 * a change there changes the totals and the labels in several tests.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { setCoupon } from '@/state/coupon/actions';
import type { ApiPlan, VariableCouponPricing } from '@/state/upsell/types';
import { aCoupon } from '@/testing/aCoupon';
import { anApiPlan, aPlan, plansArrive } from '@/testing/aPlan';
import { inReactivation } from '@/testing/inReactivation';
import { openScreen } from '@/testing/openScreen';
import { MultiBoxPromo } from './MultiBoxPromo';
import { MultiBoxTimer } from './MultiBoxTimer';

/**
 * Together 35.97 + 20.00 + 7.19 + 10.00 = 73.16. The four cover a percentage, a fixed amount, a
 * discount without a coupon and a capped one.
 */
const BOXES: VariableCouponPricing[] = [
  { price_discount: '35.97', coupon: { type: 'PERCENT', value: 50 } },
  { price_discount: '20.00', coupon: { type: 'DOLLAR', value: 20 } },
  { price_discount: '7.19' },
  // It has a cap.
  { price_discount: '10.00', coupon: { type: 'PERCENT', value: 20 } },
];
/**
 * The ampersand is escaped twice, so decoding it once would not give the plain text expected
 * below.
 */
const MESSAGE = { pricing: { coupon: aCoupon({ message: '<b>Save</b> &amp;amp; enjoy' }) } };

/**
 * `props` come after `showGetToKnowYou`, so a test can switch that off and have `localPlan` read
 * instead.
 */
const show = (stored: Partial<ApiPlan>, props: ComponentProps<typeof MultiBoxPromo> = {}) =>
  openScreen(
    'Upsell',
    inReactivation(() => <MultiBoxPromo showGetToKnowYou {...props} />),
    {
      after: [plansArrive([anApiPlan('classic_2_3', stored)])],
    },
  );

const press = (text: string) => fireEvent.press(screen.getByText(text));

test('the banner adds the savings up, and unfolds into one box for each delivery', async () => {
  await show({ variable_coupon_pricing: BOXES }, { testID: 'promo' });
  screen.getByText(/^You'll save \$73.16 in total! You have 30:00 to use this offer! Show more$/);
  await press('Show more');
  expect(screen.getByTestId('promo')).toHaveTextContent(
    /50% offDelivery 1\$20 offDelivery 2\$7.19 offDelivery 3\$10 offDelivery 4$/,
  );
  await press('Show less');
  expect(screen.queryByText('Delivery 1')).toBeNull();
});

test('the form shows when asked for, and another coupon folds the banner', async () => {
  const { dispatch } = await show({ variable_coupon_pricing: BOXES });
  await press('Show more');
  expect(screen.queryByLabelText('Enter a promo code')).toBeNull();
  await press('Got another coupon code?');
  screen.getByLabelText('Enter a promo code');
  // The new code in the store differs from the one the banner remembers, which makes it fold.
  await act(() => dispatch(setCoupon(aCoupon())));
  screen.getByText('Show more');
});

test('a screen with a choice of its own is told what that one saves', async () => {
  // Leaves out the first box: 20.00 + 7.19 + 10.00 = 37.19. The stored plan would give 73.16, so
  // the total tells which plan was read.
  const localPlan = { plan: aPlan('family_4_4', { variable_coupon_pricing: BOXES.slice(1) }) };
  await show({ variable_coupon_pricing: BOXES }, { showGetToKnowYou: false, localPlan });
  expect(screen.getByText(/^You'll save \$37.19 in total!$/)).toBeOnTheScreen();
});

test.each<[string, Partial<ApiPlan>, boolean, string | undefined]>([
  ['for one box', { ...MESSAGE, variable_coupon_pricing: [] }, true, 'Save & enjoy'],
  [
    'where no banner is wanted',
    { ...MESSAGE, variable_coupon_pricing: BOXES },
    false,
    'Save & enjoy',
  ],
  ['without a message', {}, true, undefined],
])('a coupon %s shows its plain message at most', async (_, plan, showMultibox, text) => {
  await show(plan, { showMultibox });
  // The pattern matches any text, and the query throws on more than one match, so this also proves
  // that nothing else is shown. With no text at all the result is undefined.
  expect(screen.queryByText(/./)?.props.children).toBe(text);
});

test('the countdown keeps to the clock while the app sleeps, and goes at its end', async () => {
  jest.useFakeTimers();
  await render(<MultiBoxTimer />);
  await act(() => jest.advanceTimersByTime(1000));
  screen.getByText('29:59');
  // Moves the clock without firing the interval. After the next tick 1 + 1797 + 1 = 1799 of the
  // 1800 seconds are gone, where counting ticks would give 29:58.
  jest.setSystemTime(Date.now() + 1797_000);
  await act(() => jest.advanceTimersByTime(1000));
  screen.getByText('00:01');
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.toJSON()).toBeNull();
  jest.useRealTimers();
});
