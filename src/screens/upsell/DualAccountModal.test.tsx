/*
 * Checks the amount on the dual-account modal and that its button confirms the sign-up a single
 * time.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type { SignupState } from '@/state/signup/reducer';
import { openScreen } from '@/testing/openScreen';
import { DualAccountModal, firstDeliveryAmount } from './DualAccountModal';

// First row: 2500 cents for the plan, 599 for delivery and 100 for service make 3199 cents, or
// 31.99. Second row: a plan price of 0 gives way to the selected plan's total.
test.each<[SignupState, number]>([
  [{ coupon: { planPrice: 2500, deliveryFee: { price: 5.99 }, serviceFeePrice: 1 } }, 31.99],
  [{ coupon: { planPrice: 0 }, selectedPlan: { totalCost: 19.99 } }, 19.99],
  [{}, 0],
])('the first delivery of %j costs %d dollars', (signup, dollars) => {
  expect(firstDeliveryAmount(signup)).toBe(dollars);
});

test('the sign-up is confirmed once, however often that is pressed', async () => {
  const { actions } = await openScreen('DualAccountModal', DualAccountModal);
  expect(screen.getByText('$0.00')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  // Counted in the store's actions, as both presses reach the same button.
  expect(actions.filter(({ type }) => type === 'signup/FINALIZE_SIGNUP_FETCHING')).toHaveLength(1);
});
