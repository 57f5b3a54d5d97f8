/*
 * Checks the row of meals through the real questionnaire: each test opens the first question with
 * actions that fill the store, lets the sheet appear, then looks at the screen. The clock is
 * faked, so time passes only when a test advances it.
 */
import { act, screen } from '@testing-library/react-native';

import { goToProductDetailScreen } from '@/navigation/navigationRef';
import type { AppAction } from '@/state/contract';
import { setDeliveryDate } from '@/state/delivery/actions';
import { setFirstDate } from '@/state/upsell/actions';
import { aProduct } from '@/testing/aProduct';
import { buildProductsV2Request } from '../../preview/buildProductsV2Request';
import { openQuestion, press } from '../testing';

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('../../../../../jest/bottomSheet'));
jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  goToProductDetailScreen: jest.fn(),
}));

const DATE = '2026-05-12';

/**
 * Builds the request details for DATE, so the meals belong to that date whatever week is selected.
 */
const mealsArrive = (categoryCode: string, count: number): AppAction => ({
  type: 'productsV2/SET_BY_CATEGORY_CODE_V2_PRODUCTS',
  categoryDetails: buildProductsV2Request({ categoryCode, deliveryDate: DATE }),
  products: Array.from({ length: count }, (_, place) =>
    aProduct({ sku: `MEAL-${place}`, name: `Meal ${place}` }),
  ),
});

/**
 * The sheet waits 100 ms before it peeks out, so a shorter step would leave it closed.
 */
const aMoment = () => act(async () => jest.advanceTimersByTime(100));

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-04T12:00') }));

// 12 meals are cut to 10 places and the link takes one, which leaves 9. A single meal gives its
// only place to the link, which leaves 0.
test.each([
  ['Ready-to-cook', 9],
  ['Ready-to-eat', 0],
] as const)('%s shows %i meals and leaves the last place to the menu', async (kind, shown) => {
  // Both kinds are loaded in both cases, so a count can only be right if the matching category is
  // read.
  const { goTo } = await openQuestion(1, kind, [
    setFirstDate('signup', DATE),
    mealsArrive('3MKPlanClassic', 12),
    mealsArrive('3MKReadyToEat', 1),
  ]);
  await aMoment();
  expect(screen.queryAllByText(/^Meal \d/)).toHaveLength(shown);
  expect(screen.getByRole('button', { name: 'See More' })).toBeOnTheScreen();

  await goTo(2);
  expect(screen.queryByText('See More')).toBeNull();
});

test('the meals are read, and opened, for the date they were asked for, not for the selected week', async () => {
  // The selected week differs from DATE on purpose, otherwise the last assertion could not tell
  // the two apart. Two meals are needed for "Meal 0" to show beside the link.
  await openQuestion(1, 'Ready-to-cook', [
    setFirstDate('signup', DATE),
    setDeliveryDate('2026-05-26'),
    mealsArrive('3MKPlanClassic', 2),
  ]);
  await aMoment();
  await press('link', /Meal 0/);
  expect(goToProductDetailScreen).toHaveBeenCalledWith(
    expect.objectContaining({
      productSKU: 'MEAL-0',
      productDeliveryDate: DATE,
      showAddToCartButton: false,
    }),
  );
});
