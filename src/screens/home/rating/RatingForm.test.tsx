/*
 * Drives the rating form as a customer would and checks what reaches `onSave`, mostly in the form
 * of the payload built from it. The cases cover which reasons go with which stars, the order and
 * content of what is sent, quick presses, and the products held back at first.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';

import { anOrderToRate } from '@/testing/anOrderToRate';
import { constructPayload, type Choices } from './choices';
import { RatingForm } from './RatingForm';

// The sheet's own field works inside a sheet alone.
jest.mock('@/components/kit/sheets/SheetTextInput', () => ({
  SheetTextInput: jest.requireActual('react-native').TextInput,
}));

/**
 * Renders a form for `count` products and returns a function that presses save and builds the
 * payload for user 7.
 */
async function showForm(count: number, onSave = jest.fn<void, [Choices]>()) {
  const order = anOrderToRate(count);
  await render(
    <RatingForm
      order={order}
      isSaving={false}
      hasFailed={false}
      onSave={onSave}
      onSkip={jest.fn()}
    />,
  );
  return async () => {
    await press('Save & continue');
    // The empty map stands for a press that saved nothing, so the payload can be built all the
    // same.
    return constructPayload(7, order, onSave.mock.lastCall?.[0] ?? new Map());
  };
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The stars have the same labels at every product, so the dish is found first and the star within
 * it.
 */
const rate = (dish: string, stars: string) =>
  fireEvent.press(within(screen.getByLabelText(dish)).getByLabelText(stars));

test.each([
  ['1 Star', 2, 0],
  ['3 Stars', 2, 0],
  ['4 Stars', 0, 1],
  ['5 Stars', 0, 1],
])('%s offers the reasons of its range', async (stars, low, high) => {
  await showForm(1);
  // Before there are stars, neither reasons nor the link to the comment may show.
  expect(screen.queryByText(/Bland|Easy|Leave more feedback/)).toBeNull();
  await rate('Dish 1', stars);
  expect(screen.queryAllByText(/Bland|Small/)).toHaveLength(low);
  expect(screen.queryAllByText('Easy')).toHaveLength(high);
});

test('What was rated is sent in the order of the box, with reasons as they were chosen', async () => {
  const save = await showForm(3);
  await rate('Dish 3', '1 Star');
  // Bland is chosen, dropped and chosen again, so it moves behind Small: taste, then taste and
  // portion, then portion, then portion and taste.
  for (const reason of ['Bland', 'Small', 'Bland', 'Bland']) await press(reason);
  await press('Leave more feedback');
  await fireEvent.changeText(screen.getByPlaceholderText(/Tell us a little/), 'Too salty');
  // New stars within the same range must keep the reasons and the comment.
  await rate('Dish 3', '2 Stars');
  await rate('Dish 1', '5 Stars');

  // Dish 3 was rated first but comes second, as in the box, and the unrated Dish 2 is left out.
  expect(await save()).toStrictEqual({
    userId: 7,
    orderId: 501,
    orderComment: '',
    products: [
      { sku: 'RTC-1', rating: 5, comment: '', reasons: [], proteinSku: 'PRO-TOFU' },
      { sku: 'RTC-3', rating: 2, comment: 'Too salty', reasons: ['portion', 'taste'] },
    ],
  });
});

test('Of several quick presses each counts', async () => {
  const onSave = jest.fn<void, [Choices]>();
  await showForm(1, onSave);
  // The reasons must be on the screen before the quick presses can find them.
  await rate('Dish 1', '2 Stars');
  // Nothing is drawn anew in between.
  await act(() => {
    screen.getByRole('radio', { name: '1 Star' }).props.onClick({});
    screen.getByRole('checkbox', { name: 'Bland' }).props.onClick({});
    screen.getByRole('checkbox', { name: 'Small' }).props.onClick({});
    screen.getByTestId('ratings-save').props.onClick({});
  });
  const saved = onSave.mock.lastCall?.[0].get('RTC-1');
  expect(saved).toMatchObject({ rating: 1, reasons: ['taste', 'portion'] });
});

test('Seven products are listed, the others on request', async () => {
  // Seven is the limit itself, so nothing is held back and no button is needed.
  await showForm(7);
  expect(screen.queryByText('Rate more products')).toBeNull();

  // From here on `screen` refers to this newer form.
  await showForm(8);
  expect(screen.queryByText('Dish 8')).toBeNull();
  await press('Rate more products');
  expect(screen.getByText('Dish 8')).toBeTruthy();
  expect(screen.queryByText('Rate more products')).toBeNull();
});
