/*
 * Checks two pieces that deal with subscribing: the step that confirms the chosen day and plan,
 * and the card shown for a payment method. The step reads what it shows from the store, so its
 * tests first put a day and a plan there through actions. The payment card is drawn alone and its
 * edit handler is watched.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { contentRequest, getDynamicPage } from '@/services/content';
import type { AppAction } from '@/state/contract';
import { setSelectedPlan } from '@/state/upsell/actions';
import { setDeliveryDay } from '@/state/user/actions';
import { aPlan, plansArrive } from '@/testing/aPlan';
import { inReactivation } from '@/testing/inReactivation';
import { openScreen } from '@/testing/openScreen';
import { showInState } from '@/testing/showInState';
import { ExistingCard } from './ExistingCard';
import { UpsellSubscribedStep } from './UpsellSubscribedStep';

/**
 * The actions are passed on in the order given. The plans have to arrive before one of them is
 * selected.
 */
const confirm = (...after: AppAction[]) =>
  openScreen('Upsell', inReactivation(UpsellSubscribedStep), { after });

test('the confirmation names the day and the plan', async () => {
  const { actions } = await confirm(
    setDeliveryDay('2026-05-14'),
    plansArrive(['classic_2_3', 'family_4_3']),
    setSelectedPlan({ plan: aPlan('family_4_3') }),
  );
  screen.getByText('Thursday, May 14, 2026.');
  screen.getByText('You have selected Family plan, 3 meals for 4 people per week.');
  // `toMatchObject` also compares the length of an array, so a second request would fail this
  // test.
  expect(actions.filter((action) => 'fetch' in action)).toMatchObject([
    { fetch: { params: contentRequest(getDynamicPage('thankyou-page')).params } },
  ]);
});

test('a placeholder stands for a date that can’t be read', async () => {
  await confirm(setDeliveryDay('soon'));
  screen.getByRole('progressbar');
  // JavaScript writes an unreadable date as "Invalid Date", which must not reach the customer.
  expect(screen.queryByText(/Invalid/)).toBeNull();
});

test('a missing card is said to be missing, beside the way to add one', async () => {
  const onEditPress = jest.fn();
  await showInState(() => <ExistingCard isEditable onEditPress={onEditPress} />);
  screen.getByText('Payment information missing');
  await fireEvent.press(screen.getByRole('button', { name: 'Edit: Payment' }));
  expect(onEditPress).toHaveBeenCalledTimes(1);
});
