/*
 * Draws a recipe's foods on a board: it finds the product by slug, turns the foods of its serving
 * into emoji names through `SHOWN_AS`, and lays out at most six of them. A slug without a product
 * gives an empty board, not an error. The slug also seeds the chance in `served`, so the same
 * recipe gets the same table each time.
 */
import { servingOf } from '../catalogue/diet.ts';
import type { FoodName } from '../catalogue/pantry.ts';
import { products } from '../catalogue/products/index.ts';
import { served } from './dish.ts';
import { thing } from './kitchen/packages.ts';
import { board } from './kitchen/vessels.ts';

/** The foods that each emoji can stand for. What has none stays out of the picture. */
const SHOWN_AS: Readonly<Record<string, FoodName[]>> = {
  avocado: ['avocado'],
  beans: ['blackBeans', 'kidneyBeans', 'lentils'],
  'bell-pepper': ['pepper'],
  bread: ['bread', 'bun'],
  broccoli: ['broccoli'],
  'brown-mushroom': ['mushroom'],
  butter: ['butter'],
  'canned-food': ['passata', 'chickpeas'],
  carrot: ['carrot'],
  'cheese-wedge': ['cheddar', 'feta', 'mozzarella', 'parmesan'],
  coconut: ['coconutMilk'],
  'cooked-rice': ['arborio', 'basmati', 'jasmine'],
  cucumber: ['cucumber', 'zucchini'],
  'cut-of-meat': ['beef-steak', 'duck', 'ground-beef', 'groundPork', 'pork-tenderloin'],
  'ear-of-corn': ['corn'],
  egg: ['egg'],
  fish: ['cod', 'haddock', 'salmon', 'trout'],
  flatbread: ['cornTortilla', 'dough', 'naan', 'pita', 'tortilla'],
  garlic: ['garlic'],
  'ginger-root': ['ginger'],
  'glass-of-milk': ['cream', 'milk'],
  herb: ['basil', 'cilantro', 'dill', 'oregano', 'parsley', 'sage', 'thyme'],
  'honey-pot': ['honey'],
  'hot-pepper': ['chiliFlakes', 'chiliSpices', 'hotPaste', 'redCurry'],
  'leafy-green': ['arugula', 'lettuce', 'spinach'],
  lemon: ['lemon'],
  lime: ['lime'],
  lobster: ['lobster'],
  'maple-leaf': ['maple'],
  olive: ['olives'],
  onion: ['onion', 'redOnion', 'shallot'],
  'pea-pod': ['edamame', 'greenBeans', 'peas'],
  peanuts: ['peanuts'],
  potato: ['potato'],
  'poultry-leg': ['chicken-breast', 'drumsticks', 'ground-chicken', 'ground-turkey'],
  'roasted-sweet-potato': ['sweetPotato'],
  shrimp: ['shrimp'],
  tomato: ['cherryTomato', 'tomato'],
};

/** What the recipe with this slug is made of, laid out on a board in two rows. */
export function ingredients(slug: string): string {
  const product = products.find((each) => each.slug === slug);
  // Names follow the order of the serving, not that of the table. A food that is in no list adds
  // nothing.
  const names = (product ? servingOf(product) : []).flatMap(({ id }) =>
    Object.keys(SHOWN_AS).filter((name) => SHOWN_AS[name]?.includes(id)),
  );
  // Duplicates go before the cut, so cheddar and feta share one cheese wedge and take one of the
  // six places.
  const shown = [...new Set(names)].slice(0, 6);
  const half = Math.ceil(shown.length / 2);
  // Five names split into three and two: the upper row stands at x -160, 0 and 160, the lower at
  // -80 and 80, both centred. The rows lie at y -82 and 82. A single name stays in the upper row.
  const things = [shown.slice(0, half), shown.slice(half)].flatMap((row, line) =>
    row.map((name, place) =>
      thing(name, (place - (row.length - 1) / 2) * 160, line * 164 - 82, 140),
    ),
  );
  // The board must stay first, as later layers cover earlier ones.
  return served(slug, [board, ...things]);
}
