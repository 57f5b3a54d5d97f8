/*
 * Tests two banners by rendering each from a hand-made store state and reading what appears on
 * screen. DeliveryFeeProgress gets its numbers from the cart of the selected date and a configured
 * threshold. CreditCardStatusBanner gets them from the payment state or from the expiry kept with
 * the home banners.
 */
import { screen, userEvent } from '@testing-library/react-native';

import type { CartModel } from '@/state/cart/types';
import { showInState } from '@/testing/showInState';
import { CreditCardStatusBanner } from './CreditCardStatusBanner';
import { DeliveryFeeProgress } from './DeliveryFeeProgress';

/**
 * Serves both as the selected delivery date and as the key of the cart, so the banner finds that
 * cart.
 */
const DATE = '2024-05-13';

describe('the way to a free delivery', () => {
  // Without a cart the reducer stays empty, as before the first load. The threshold of 60 is a
  // string here and applies unless the fee names its own.
  const show = (cart?: CartModel) =>
    showInState(DeliveryFeeProgress, {
      deliveryReducer: { deliveryDate: DATE },
      cartReducer: cart ? { [DATE]: { cart } } : {},
      remoteConfigReducer: { params: { min_basket_threshold: { _value: '60' } } },
    });
  // A cart whose only service fee is for delivery; the second argument is that fee's own
  // threshold.
  const fee = (amount: string, min_basket_threshold?: number) => ({
    serviceFees: [{ type: 'DELIVERY' as const, amount, min_basket_threshold }],
  });

  // The missing sum is the threshold less what counts as spent: 60 - 45 = 15, 50 - 45.10 = 4.90,
  // and 60 - 30 = 30, where the coupon makes discounted_subtotal count instead of subtotal.
  // Subtotals come as strings or numbers.
  test.each<[string, CartModel, string, number]>([
    ['lacks $15', { ...fee('5.99'), subtotal: '45.00' }, '$15.00', 45],
    ['has an own threshold', { ...fee('5.99', 50), subtotal: '45.10' }, '$4.90', 45.1],
    [
      'has a coupon that counts',
      {
        ...fee('5.99'),
        subtotal: 45,
        discounted_subtotal: 30,
        coupon: { isCouponWhiteListed: true },
      },
      '$30.00',
      30,
    ],
  ])('is shown for a cart that %s', async (_, cart, missing, spent) => {
    await show(cart);
    const bar = screen.getByRole('progressbar', { name: `Add ${missing} more for FREE delivery!` });
    expect(bar).toHaveAccessibilityValue({ now: spent });
  });

  // The fee of 0.00 decides, not the sum: 10 is far below the threshold of 60.
  test('ends with a waived fee', async () => {
    await show({ ...fee('0.00'), subtotal: 10 });
    expect(screen.getByText(/unlocked FREE delivery/)).toBeOnTheScreen();
  });

  // In the second row 70 is past the threshold of 60, yet a fee of 5.99 is still charged, so the
  // word FREE must not appear.
  test.each<[string, CartModel | undefined]>([
    ['there is no cart yet', undefined],
    ['the fee stays although enough is spent', { ...fee('5.99'), subtotal: 70 }],
  ])('promises nothing while %s', async (_, cart) => {
    await show(cart);
    expect(screen.queryByText(/FREE/)).toBeNull();
  });
});

describe('the card on file', () => {
  const show = (isExpired: boolean, isExpiringSoon: boolean) =>
    showInState(CreditCardStatusBanner, {
      paymentReducer: {
        state: 'SUCCESS',
        paymentInfo: {
          expiryInfo: {
            isExpired,
            isExpiringSoon,
            daysUntilExpiry: 12,
            exp_year: 24,
            exp_month: 5,
          },
        },
      },
    });

  // The last row sets both flags: expired then wins over expiring soon.
  test.each([
    [false, true, /is expiring in 12 days\. .* Update now\./],
    [true, false, /has expired\. .* Update now\./],
    [true, true, /has expired\. .* Update now\./],
  ])('is warned of (expired: %s, soon: %s)', async (isExpired, isExpiringSoon, text) => {
    await show(isExpired, isExpiringSoon);
    expect(screen.getByText(text)).toBeOnTheScreen();
  });

  // No payment state is passed here, so the warning has to come from cardExpiry among the home
  // banners.
  test('is warned of before it has been read, as it was last known', async () => {
    await showInState(CreditCardStatusBanner, {
      userReducer: {
        state: 'SUCCESS',
        isLoggingOut: false,
        storeCredit: '',
        user: { scheduled_subscription_ids: [1] },
      },
      deliveryReducer: {
        homeBanners: {
          discountedDates: [],
          hasInvitation: false,
          hasMessage: false,
          cardExpiry: { exp_year: 20, exp_month: 1 },
        },
      },
    });
    expect(screen.getByText(/has expired/)).toBeOnTheScreen();
  });

  // The tabs element shows the route as text, which lets the test check the params along with the
  // screen's name.
  test('can be replaced at once', async () => {
    await show(true, false);
    await userEvent.press(screen.getByRole('link', { name: 'Update now.' }));
    expect(screen.getByTestId('tabs')).toHaveTextContent(
      /"UserPayment","params":{"directToEditScreen":true}/,
    );
  });

  test('says nothing as long as it is good', async () => {
    await show(false, false);
    expect(screen.queryByRole('link')).toBeNull();
  });
});
