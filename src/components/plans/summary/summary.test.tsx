/*
 * Tests the summary's parts as the customer sees them: the plan's price card, the free delivery
 * amount, the delivery card and the card for ready-to-eat plans. Simple cases pass a plan in the
 * props and draw the component in a given state. Cases that depend on coupons or on loading again
 * open a screen, so that the plan comes from the store through `useSelectedPlan`. Many checks
 * match the text of the whole container, where neighbouring texts join without a space.
 */
import { fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { useSelectedPlan } from '@/hooks/plan/purchase';
import type { CartModel } from '@/state/cart/types';
import { setCoupon } from '@/state/coupon/actions';
import { couponMiddleware } from '@/state/coupon/middleware';
import { selectPlan } from '@/state/upsell/actions';
import type { ApiPlan, SelectedPlan } from '@/state/upsell/types';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { anApiPlan, aPlan, aPriceList, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { inReactivation } from '@/testing/inReactivation';
import { openScreen } from '@/testing/openScreen';
import { mockApi } from '@/testing/mockApi';
import { showInState } from '@/testing/showInState';
import { DeliveryInformation } from './DeliveryInformation';
import { HeatEatCard } from '@/screens/account/reactivation/HeatEatCard';
import { PlanSummaryCard } from './PlanSummaryCard';
import { useMinBasketThresholdFromCart } from './useMinBasketThresholdFromCart';

/**
 * The amounts agree with each other: 59.94 for the meals + 9.99 for delivery = 69.93.
 */
const REGULAR = {
  base_price: '59.94',
  base_shipping: '9.99',
  discounted_shipping: '9.99',
  total: '69.93',
};
/**
 * The discount comes off the meals: 59.94 - 11.99 + 9.99 = 57.94.
 */
const DISCOUNTED = { ...REGULAR, price_discount: '11.99', total: '57.94' };

describe('the plan summary', () => {
  // Without `state` the card is neither loading nor failed, so it shows plain amounts.
  const show = (pricing: ApiPlan['pricing'], state?: SelectedPlan['state']) => {
    const selectedPlan = { code: 'classic', name: 'Classic', plan: aPlan(undefined, { pricing }) };
    return showInState(() => <PlanSummaryCard selectedPlan={{ ...selectedPlan, state }} />);
  };

  // The patterns also prove what is absent. In the first, "First box total" directly follows the
  // delivery fee, so there is no discount row and no note about an offer. In the last, "0.00" is a
  // text and therefore an amount; the number 0 would leave a placeholder.
  test.each([
    ['no coupon', REGULAR, /weekPrice per serving\$9.99Delivery\$9.99First box total\$69.93/],
    ['a coupon', DISCOUNTED, /serving\$9.99\$7.99Delivery\$9.99Your discount-\$11.99.*\$57.94/],
    ['nothing to pay', { ...DISCOUNTED, total: '0.00' }, /First box total\$0.00/],
  ])('lists the amounts with %s', async (_, pricing, rows) => {
    await show(pricing);
    screen.getByText('3 meals for 2 people per week');
    expect(screen.container).toHaveTextContent(rows);
    // The tooltip of the delivery fee, present because 9.99 is still to be paid.
    screen.getByRole('button', { name: 'More information' });
  });

  test('strikes a waived delivery fee through, and has nothing to explain about it', async () => {
    // Mixes texts and a number on purpose of coverage: the discount is "5" and the remaining fee
    // is the number 0.
    await show({
      ...REGULAR,
      base_shipping: '5.00',
      shipping_discount: '5',
      discounted_shipping: 0,
    });
    expect(screen.getByText('$5.00')).toHaveStyle({ textDecorationLine: 'line-through' });
    // The word for "free" is used only when the regular amount itself is 0. Here that is 5.00, so
    // the discounted amount is written out.
    screen.getByText('$0.00');
    // There is no edit link either, since no `onEditPress` is given.
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('shows no old amount while the new ones are read', async () => {
    await show(DISCOUNTED, 'FETCHING');
    screen.getByText('First box total');
    // The labels stay, so the dollar sign is what tells that an amount is shown.
    expect(screen.queryByText(/\$/)).toBeNull();
  });

  test('of ready meals says what they cost, and that the offer is not for them', async () => {
    // The hook runs inside a component because it reads the store of the opened screen.
    const Summary = () => <PlanSummaryCard selectedPlan={useSelectedPlan()} />;
    await openScreen('Upsell', inReactivation(Summary), {
      after: [
        plansArrive([anApiPlan('heatneat_1_6', { pricing: REGULAR })]),
        setCoupon(aCoupon()),
        selectPlan('heatneat'),
      ],
    });
    screen.getByText('6 meals per week');
    screen.getByText('$69.93');
    // The coupon is in the store but doesn't count for this plan, which is why the total above is
    // still the regular $69.93.
    expect(screen.getByText('Your offer (SAVE20) doesn’t apply to this plan.')).toBeVisible();
  });

  test('is only a placeholder without a plan', async () => {
    await showInState(() => <PlanSummaryCard selectedPlan={{}} enableCouponChange />);
    screen.getByRole('progressbar');
    // The pattern matches a text of any character, so even a lone label would fail.
    expect(screen.queryByText(/./)).toBeNull();
  });

  test('says so when the prices with a coupon could not be read, and reads them again', async () => {
    const priced = (pricing: ApiPlan['pricing']) => anApiPlan('classic_2_3', { pricing });
    // The first read fails with 400, and the next one brings the discounted prices.
    mockApi({ 'GET /plan': [400, { body: aPriceList(priced(DISCOUNTED)) }] });
    const Summary = () => <PlanSummaryCard selectedPlan={useSelectedPlan()} />;
    // The regular prices are there before the coupon is set, so the card has something to show
    // when the read fails. The middlewares are needed for actions to lead to requests.
    await openScreen('Upsell', inReactivation(Summary), {
      after: [plansArrive([priced(REGULAR)]), setCoupon(aCoupon())],
      middlewares: [fetchMiddleware, couponMiddleware],
    });
    // Waits for the failure to arrive, then presses the warning, which calls `keepPricesCurrent`.
    await fireEvent.press(await screen.findByText('Try again'));
    await screen.findByText('$57.94');
    expect(screen.queryByText('Try again')).toBeNull();
  });
});

// A threshold of 0 in the cart is a real value and must win over the usual 125. A fee of another
// type must not be used, so the last row falls back to $125.00.
test.each<[string, CartModel['summary'], string]>([
  ['the cart’s', { fees: [{ type: 'DELIVERY', minBasketThreshold: 65 }] }, '$65.00'],
  ['the cart’s, even if 0', { fees: [{ type: 'DELIVERY', minBasketThreshold: 0 }] }, '$0.00'],
  [
    'not that of another fee',
    { fees: [{ type: 'FROZEN_BOX', minBasketThreshold: 30 }] },
    '$125.00',
  ],
])('the amount from which delivery is free is %s', async (_, summary, expected) => {
  // The selected day and the cart's key have to be the same date, or the hook finds no summary.
  const state = {
    ...aStore().getState(),
    deliveryReducer: { deliveryDate: '2026-05-12' },
    cartReducer: { '2026-05-12': { cart: { summary } } },
    remoteConfigReducer: { params: { min_basket_threshold: { _value: '125' } } },
  };
  const { result } = await renderHook(useMinBasketThresholdFromCart, {
    // The reducer returns the same state for every action, so nothing can change it during the
    // test.
    wrapper: ({ children }) => <Provider store={createStore(() => state)}>{children}</Provider>,
  });
  expect(result.current).toBe(expected);
});

describe('the delivery information', () => {
  const address = {
    street: '9 Queen St',
    city: 'Toronto',
    provinceCode: 'ON',
    postalCode: 'M5V 2T6',
  };
  // The props come after the default day, so a test can replace it. Only the address differs from
  // a fresh store's user.
  const show = (props: ComponentProps<typeof DeliveryInformation>) =>
    showInState(() => <DeliveryInformation formattedDeliveryDay="Tuesday" {...props} />, {
      userReducer: { ...aStore().getState().userReducer, address },
    });

  test('offers to subscribe, under the purchase policy', async () => {
    const handleSubmit = jest.fn();
    await show({ handleSubmit });
    expect(screen.container).toHaveTextContent(
      /9 Queen St, Toronto ON M5V 2T6First delivery:Tuesday/,
    );
    screen.getByRole('link', { name: 'Purchase Policy' });
    await fireEvent.press(screen.getByRole('button', { name: 'Subscribe' }));
    expect(handleSubmit).toHaveBeenCalledTimes(1);
  });

  // The pattern ends with `$`, so nothing may follow the banner. The day stands right before the
  // error, which shows that the skip note is gone too.
  test('for review has no button and no notes, but still tells of a failure', async () => {
    await show({ disableSubmitButton: true, showSubmitErrorBanner: true });
    expect(screen.container).toHaveTextContent(
      /Delivery dayTuesdayAn error .* Please resubscribe.$/,
    );
  });
});

test('a ready-to-eat plan is summed up by its meals, without a price', async () => {
  await showInState(() => <HeatEatCard selectedPlan={{ plan: aPlan('heatneat_1_10') }} />);
  screen.getByText('10 meals per week');
  // Rules out both an amount and an edit link with one pattern.
  expect(screen.queryByText(/\$|Edit/)).toBeNull();
});
