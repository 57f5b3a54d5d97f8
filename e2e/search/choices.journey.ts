/*
 * Presses the controls of the filter screen one after another and checks which form values each of
 * them changes. `changesBy` reports the difference that an action makes, and the comparison is
 * exact, so a side effect on another box fails as well. All of it happens on one open screen,
 * where each step starts from what the steps before it left.
 */
import assert from 'node:assert/strict';

import { changesBy, type Changes } from '../kit/formValues.ts';
import { journey } from '../kit/journey.ts';
import { IN_MAY } from './menu.ts';

journey('a press in the filters changes what it names', IN_MAY, async (tools) => {
  const { page, logsIn, press, types } = tools;
  const changes = async (act: () => Promise<unknown>, expected: Changes) =>
    assert.deepEqual(await changesBy(page, act), expected);

  await logsIn();
  await press('My Menu');
  await press('Change meals');
  await press(/^Filter & Search/);
  await press('Ingredients to avoid');
  await press('Tree nuts: choose one by one');
  await press('Protein');
  await press('Prep time');
  await page.getByRole('checkbox', { name: 'Beef' }).waitFor();

  // The order matters: Milk and Beef are turned on early and off in the last rows, and Almonds
  // stays on throughout.
  const presses: [string, Changes][] = [
    ['Included in your plan', { 'Included in your plan': 'on' }],
    ['Beef', { Beef: 'on' }],
    ['Milk', { Milk: 'on' }],
    ['Almonds', { Almonds: 'on' }],
    // The whole group, and its boxes below say so. The almonds were there before, and stay.
    ['Tree nuts', { 'Tree nuts': 'on', Pecans: 'on', Walnuts: 'on' }],
    ['Tree nuts', { 'Tree nuts': 'off', Pecans: 'off', Walnuts: 'off' }],
    ['Tree nuts', { 'Tree nuts': 'on', Pecans: 'on', Walnuts: 'on' }],
    ['Remove the filter Avoid Tree nuts', { 'Tree nuts': 'off', Pecans: 'off', Walnuts: 'off' }],
    ['Milk', { Milk: 'off' }],
    ['Beef', { Beef: 'off' }],
  ];
  for (const [name, expected] of presses) await changes(() => press(name), expected);
  await changes(() => types('Search products', 'with'), { 'Search products': 'with' });
  // A step is five minutes: one press gives 40 here, and three give 30 in the filters journey, so
  // the handle starts at 45.
  await changes(() => page.getByRole('slider', { name: 'Prep time, at most' }).press('ArrowLeft'), {
    'Prep time, at most': '40 minutes',
  });
});
