/*
 * Mounts the sheet under a small owner, with carts whose requests stay open until a test answers
 * them. That lets a test look at the sheet both before and after the service replies. The tests
 * cover the price and the protein ordered, the allergen warning, a failed add, and a change of
 * meal while an add is still under way.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { mapV3Products } from '@/state/products/mappers';
import type { ProductModel } from '@/state/products/model';
import { addAppliedFilter } from '@/state/search/actions';
import { plansArrive } from '@/testing/aPlan';
import { aProduct, aProductHit, aProtein, proteinsArrive } from '@/testing/aProduct';
import { showWithCarts } from '@/testing/showWithCarts';
import { ProteinCustomizationBottomSheet } from './ProteinCustomizationBottomSheet';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

/**
 * The prices are in cents: 450 less 150 is 300, which the sheet shows as "+ $3.00 per serving".
 * Both proteins hold Milk, so only Shrimp sets off a shellfish filter, though the warning then
 * lists Milk as well.
 */
const proteins = [
  aProtein({ price: 150, allergens: ['Milk'] }),
  aProtein({
    sku: 'PR-SHRIMP',
    name: 'Shrimp',
    price: 450,
    isPrimary: false,
    allergens: ['Milk', 'Shrimp'],
  }),
];
const stew = aProduct({ sku: 'STEW', name: 'Stew', proteins });
const tacos = aProduct({ sku: 'TACOS', name: 'Tacos', proteins });

/**
 * Plays the owner of the sheet. A null product from the sheet stops it being drawn, while a press
 * on the other card swaps the meal without closing the sheet first.
 */
function Menu({ meal = stew }) {
  const [{ product }, setProductInfo] = useState<{ product: ProductModel | null }>({
    product: meal,
  });
  return (
    <SafeAreaProvider>
      <Text testID="other-card" onPress={() => setProductInfo({ product: tacos })} />
      {product && (
        <ProteinCustomizationBottomSheet product={product} setProductInfo={setProductInfo} />
      )}
    </SafeAreaProvider>
  );
}

/**
 * The sheet is drawn before the proteins and plans arrive, so each test goes on with a sheet that
 * got its data while mounted.
 */
async function openSheet(meal?: ProductModel) {
  const shown = await showWithCarts(<Menu meal={meal} />, {});
  await shown.dispatch(proteinsArrive());
  await shown.dispatch(plansArrive());
  return shown;
}

const add = () => fireEvent.press(screen.getByRole('button', { name: /^Add to Cart/ }));
/**
 * Outlasts the sheet's closing delay of 1,000 ms, so a dismissal that was due has happened by the
 * end of the wait.
 */
const aLittleOverASecond = () => act(() => new Promise<void>((done) => setTimeout(done, 1_200)));

test('the price holds the usual protein once, and the chosen one is what is ordered', async () => {
  const { service, answerAll } = await openSheet();
  expect(screen.getByTestId('protein-sheet__price')).toHaveTextContent('Included with your plan');
  await fireEvent.press(screen.getByRole('radio', { name: /Shrimp/ }));
  expect(screen.getByTestId('protein-sheet__price')).toHaveTextContent('+ $3.00 per serving');

  await add();
  // The request is still open, so the message must not appear at the press alone.
  expect(screen.queryByText('Item added to cart')).toBeNull();
  await answerAll();
  expect(service.boxes[506]).toEqual({ STEW: [1, 'PR-SHRIMP'] });
  expect(screen.getByText('Item added to cart')).toBeOnTheScreen();
  await aLittleOverASecond();
  // The sheet has dismissed itself and told Menu, which no longer draws it.
  expect(screen.queryByText('Stew')).toBeNull();
});

test('what is avoided is told as soon as the chosen protein brings it back', async () => {
  const { dispatch } = await openSheet();
  await dispatch(
    addAppliedFilter({
      id: 'Shellfish',
      label: 'Shellfish',
      type: 'allergens',
      itemType: 'group',
      value: 'shellfish',
    }),
  );
  expect(screen.queryByText(/^Contains/)).toBeNull();
  await fireEvent.press(screen.getByRole('radio', { name: /Shrimp/ }));
  expect(screen.getByText('Contains: Milk, Shrimp')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('radio', { name: /Chicken/ }));
  expect(screen.queryByText(/^Contains/)).toBeNull();
});

test('a dish without a protein of its own is not free of its allergens as it is', async () => {
  // The one protein is not primary, so the dish can also be had without it. That is the "No meat"
  // choice, checked at the start, and it has to warn of the dish's own Egg.
  const extra = aProtein({ isPrimary: false, allergens: ['Egg', 'Soy'] });
  const hit = aProductHit({ allergens: ['Egg'], proteins: [extra] });
  const [friedRice] = mapV3Products([hit], { province: 'QC', plan: 'family_4_4' });
  const { dispatch } = await openSheet(friedRice);
  await dispatch(
    addAppliedFilter({
      id: 'Eggs',
      label: 'Eggs',
      type: 'allergens',
      itemType: 'item',
      value: 'eggs',
    }),
  );
  expect(screen.getByRole('radio', { name: 'No meat' })).toBeChecked();
  expect(screen.getByText('Contains: Egg')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('radio', { name: /Chicken/ }));
  expect(screen.getByText('Contains: Egg, Soy')).toBeOnTheScreen();
});

test('after an add that failed the sheet stays, with the choice', async () => {
  const { answer, answerAll } = await openSheet();
  await fireEvent.press(screen.getByRole('radio', { name: /Shrimp/ }));
  await add();
  await answer('add', 400);
  await answerAll();
  // Waiting past the closing delay shows that the failed add started no timer.
  await aLittleOverASecond();
  expect(screen.getByRole('radio', { name: /Shrimp/ })).toBeChecked();
  expect(screen.queryByText('Item added to cart')).toBeNull();
});

// With "before", the first sheet's closing timer is already running when the meal changes. With
// "after", the answer comes when that sheet is gone. Neither may reach the sheet of the second
// meal.
test.each(['before', 'after'])(
  'an add answered %s the next sheet opens does not close that',
  async (when) => {
    const { answerAll } = await openSheet();
    await add();
    if (when === 'before') await answerAll();
    // The card lies outside the sheet, so the query has to find it even where an open sheet hides
    // what is behind it from accessibility.
    await fireEvent.press(screen.getByTestId('other-card', { includeHiddenElements: true }));
    await answerAll();
    await aLittleOverASecond();
    expect(screen.getByText('Tacos')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: /^Add to Cart/ })).toBeOnTheScreen();
  },
);
