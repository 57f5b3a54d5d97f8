/*
 * Takes `useMenuSections` under fake timers through the moments at which section names can arrive:
 * within the wait, after it, or when they are asked for again. `openMenu` plays the part of the
 * screen: a test changes the inputs, lets time pass and says which products the list has shown so
 * far. `seen` folds the sections into one string, each as its title and its skus, so
 * "ab,Familyd,Veggiec" is an untitled section followed by two named ones.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { ProductGroup } from '@/state/products/grouping';
import { aProduct } from '@/testing/aProduct';
import { useMenuSections } from './useMenuSections';

const meals = ['a', 'b', 'c', 'd'].map((sku) => aProduct({ sku }));
const groupOf = (title: string, skus: string): ProductGroup => ({
  category: { title, description: null, type: 'regular', level: 'L2', imageSrc: null },
  products: meals.filter(({ sku }) => skus.includes(sku)),
});
const AWAITED = { listKey: 'All', meals, groups: [], areNamesAwaited: true };
const NAMED = { ...AWAITED, groups: [groupOf('Family', 'bd'), groupOf('Veggie', 'ac')] };

async function openMenu(inputs: Parameters<typeof useMenuSections>[0]) {
  const { result, rerender } = await renderHook(useMenuSections, { initialProps: inputs });
  return {
    change: rerender,
    pass: (time: number) => act(async () => jest.advanceTimersByTime(time)),
    // Has to come before the names do: the hook reads `productsSoFar` once, in the layout effect
    // that fixes what has been seen.
    shows: (...skus: string[]) => {
      result.current.list.current = { productsSoFar: () => skus };
    },
    seen: () =>
      result.current.isWaiting
        ? 'nothing yet'
        : result.current.sections
            .map(({ title = '', products }) => title + products.map(({ sku }) => sku).join(''))
            .join(),
  };
}

beforeEach(() => void jest.useFakeTimers());

test('meals wait a moment for the names of their sections, and no longer', async () => {
  const menu = await openMenu(AWAITED);
  await menu.pass(999);
  expect(menu.seen()).toBe('nothing yet');
  await menu.pass(1);
  expect(menu.seen()).toBe('abcd');
});

test('names that come in time sort all of them', async () => {
  const menu = await openMenu(AWAITED);
  await menu.pass(500);
  await menu.change(NAMED);
  expect(menu.seen()).toBe('Familybd,Veggieac');
});

test('names that come late leave what has been seen where it is, until the list is another', async () => {
  const menu = await openMenu(AWAITED);
  await menu.pass(1_000);
  menu.shows('a', 'b');
  await menu.change(NAMED);
  expect(menu.seen()).toBe('ab,Familyd,Veggiec');
  const withoutA = [groupOf('Family', 'bd'), groupOf('Veggie', 'c')];
  // The list key is the same, so a and b still count as seen. But a is no longer among the meals
  // and drops out, which leaves b on top.
  await menu.change({ ...NAMED, meals: meals.slice(1), groups: withoutA });
  expect(menu.seen()).toBe('b,Familyd,Veggiec');
  await menu.change({ ...NAMED, listKey: 'Quick' });
  expect(menu.seen()).toBe('Familybd,Veggieac');
});

test('meals that stand there without names do not go while these are asked for again', async () => {
  const menu = await openMenu({ ...AWAITED, areNamesAwaited: false });
  // No time is needed here: when no names are awaited the timer has a delay of 0, and once it has
  // marked the list as flat, the list doesn't wait again.
  await menu.pass(0);
  await menu.change(AWAITED);
  expect(menu.seen()).toBe('abcd');
});
