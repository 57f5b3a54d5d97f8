/*
 * Draws both lists under fake timers and checks what reaches the screen or the `FlatList` beneath.
 * Spies on the prototype of `FlatList` stand in for seeing it scroll, and a test renderer measures
 * nothing, so the carousel tests send their layout events by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';

import { HorizontalList } from './HorizontalList';
import { VerticalList } from './VerticalList';

interface Meal {
  name: string;
}

/**
 * Each call makes a new array of new objects, so two calls with one count differ in identity but
 * not in content.
 */
const meals = (count: number): Meal[] =>
  Array.from({ length: count }, (_, id) => ({ name: `Meal ${id}` }));
const renderItem = ({ item }: { item: Meal }) => <Text>{item.name}</Text>;

beforeEach(() => void jest.useFakeTimers());
// The spies sit on a prototype that all tests share, so they are taken off after each.
afterEach(() => jest.restoreAllMocks());

test('a long list draws what is seen of it', async () => {
  await render(<VerticalList data={meals(500)} renderItem={renderItem} />);
  expect(screen.getByText('Meal 0')).toBeOnTheScreen();
  expect(screen.getAllByText(/^Meal/).length).toBeLessThan(50);
});

test('what changes around the items doesn’t draw them again', async () => {
  const draw = jest.fn(renderItem);
  // Kept in a constant: only `listClasses` differs between the two renders.
  const data = meals(5);
  await render(<VerticalList data={data} renderItem={draw} />);
  const draws = draw.mock.calls.length;
  await screen.rerender(<VerticalList data={data} renderItem={draw} listClasses="px-4" />);
  expect(draw).toHaveBeenCalledTimes(draws);
});

test('an empty list can say so', async () => {
  await render(<VerticalList renderItem={renderItem} emptyListComponent={<Text>No meals</Text>} />);
  expect(screen.getByText('No meals')).toBeOnTheScreen();
});

test('new data can take a list back to its top', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const list = (data: Meal[]) => (
    <VerticalList data={data} renderItem={renderItem} backToTopOnRefresh />
  );
  const same = meals(3);
  await render(list(same));
  // Forgets whatever the first render called, so that only the rerenders count.
  scroll.mockClear();
  await screen.rerender(list(same));
  expect(scroll).not.toHaveBeenCalled();
  // Equal content in a new array counts as new data.
  await screen.rerender(list(meals(3)));
  expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: false });
});

describe('a carousel', () => {
  const list = (data: Meal[]) => (
    <HorizontalList testID="list" data={data} renderItem={renderItem} initialCenteredIndex={1} />
  );
  const wait = () => act(() => jest.advanceTimersByTime(100));
  const isLaidOut = async () => {
    const layout = { x: 0, y: 0, width: 390, height: 250 };
    await fireEvent(screen.getByTestId('list'), 'layout', { nativeEvent: { layout } });
    await wait();
  };

  test('centres a card once, as soon as some are laid out', async () => {
    const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex');
    // With no cards, being laid out must not use up the one centring.
    await render(list([]));
    await isLaidOut();
    await screen.rerender(list(meals(4)));
    await wait();
    expect(scroll).not.toHaveBeenCalled();
    await isLaidOut();
    // A fifth card and another layout must not centre again.
    await screen.rerender(list(meals(5)));
    await isLaidOut();
    expect(scroll.mock.calls).toEqual([
      [expect.objectContaining({ index: 1, animated: false, viewPosition: 0.5 })],
    ]);
  });

  test('does not look for a card that it has not got', async () => {
    const scroll = jest.spyOn(FlatList.prototype, 'scrollToIndex');
    // One meal has index 0 only, and `scrollToIndex` throws for an index out of range.
    await render(list(meals(1)));
    await isLaidOut();
    expect(scroll).not.toHaveBeenCalled();
  });
});
