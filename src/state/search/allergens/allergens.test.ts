/*
 * Presses the boxes for allergens in each language and checks what the search is then told to
 * leave out. A list of labels stands for the week's menu and becomes a row, and presses on that
 * row turn one list of filters into the next. The result is read back in two ways, as clauses of
 * the query and as labels of pills. The two can differ: one pill "Fish" stands for eleven excluded
 * names.
 */
import { onPhoneIn } from '@/testing/phoneForTests';
import { LANGUAGES, type Language } from '@/i18n/language';
import { withoutFilter, type AppliedFilter } from '../types';
import type { AllergenKey } from './groups';

/** As the index spells them. The first of each is the group's own name. */
const NAMES: Readonly<Record<Language, { fish: string; [group: string]: string }>> = {
  en: {
    fish: 'Fish,Anchovies,Branzino,Cod,Haddock,Mahi mahi,Perch,Salmon,Tilapia,Trout,Tuna',
    gluten: 'Gluten,Barley,Buckwheat,Oats,Rye,Triticale,Wheat',
    shellfish: 'Shellfish,Clams,Lobster,Oysters,Scallops,Shrimp',
    treeNuts:
      'Tree nuts,Almonds,Brazil nuts,Cashews,Hazelnuts,Macadamia nuts,Pecans,Pine nuts,Pistachios,Walnuts',
    eggs: 'Egg',
    milk: 'Milk',
    mustard: 'Mustard',
    peanut: 'Peanut,Peanuts',
    sesameSeeds: 'Sesame seeds,Sesame',
    sulphites: 'Sulphites',
  },
  fr: {
    fish: 'Poisson,Anchois,Loup de mer,Morue,Aiglefin,Mahi mahi,Perche,Saumon,Tilapia,Truite,Thon',
    gluten: 'Gluten,Orge,Sarrazin,Avoine,Seigle,Triticale,Blé',
    shellfish: 'Crustacés,Palourdes,Homard,Huîtres,Pétoncles,Crevettes',
    treeNuts:
      'Noix,Amandes,Noix du Brésil,Noix de cajou,Noisettes,Noix de macadamia,Pacanes,Noix de pin,Pistaches,Noix de Grenoble',
    eggs: 'Oeuf',
    milk: 'Lait',
    mustard: 'Moutarde',
    peanut: 'Arachide,Arachides',
    sesameSeeds: 'Graines de sésame,Sésame',
    sulphites: 'Sulfites',
  },
};

describe.each(Object.values(LANGUAGES))('on a phone in %s', (language) => {
  const app = onPhoneIn(language, () => ({
    ...jest.requireActual<typeof import('./groups')>('./groups'),
    ...jest.requireActual<typeof import('./choices')>('./choices'),
    ...jest.requireActual<typeof import('../filterStrings')>('../filterStrings'),
  }));
  const groups = Object.entries(NAMES[language]).map(([key, names]) => ({
    key,
    names: names.split(','),
  }));
  const everything = groups.flatMap(({ names }) => names);
  const [fish = '', ...fishes] = NAMES[language].fish.split(',');
  // Looked up while the tests are being collected, so `app` has to be ready before any test or
  // hook runs.
  const [salmon, cod, trout] = [
    app.translateLabel('salmon'),
    app.translateLabel('cod'),
    app.translateLabel('trout'),
  ];

  // The count is filler: rows are chosen by label alone.
  const offeredAmong = (labels: string[]) =>
    app.filterAllergenGroupsByRefinement(
      app.ALLERGEN_GROUPS,
      labels.map((label) => ({ label, count: 1 })),
    );
  // Labels that no group knows, or that belong to two groups, would let a test press the wrong
  // row, so they throw. Salmon and cod give the fish row with both as its `items`.
  const rowFor = (...labels: string[]) => {
    const [row, ...others] = offeredAmong(labels);
    if (!row || others.length > 0) throw new Error(`${labels} should make one row`);
    return row;
  };
  /** Those of all allergens that the search is told to leave out. */
  const excludedBy = (filters: readonly AppliedFilter[]) => {
    // Whole clauses are compared, so "Sesame" is not found within "Sesame seeds". The result
    // follows the order of `everything`, not that of the presses, and passes over the lower-case
    // spellings and keys that the query also holds.
    const clauses = app.generateAlgoliaFilter(filters).split(' AND ');
    return everything.filter((name) => clauses.includes(`NOT allergens:"${name}"`));
  };
  const pillsOf = (filters: readonly AppliedFilter[]) => filters.map(({ label }) => label);

  // A group is offered by its own name too: "Gluten" alone gives a row without items, and pressing
  // it still excludes all seven names.
  test.each(groups)(
    'avoiding $key excludes all of it, whatever is on the menu',
    ({ key, names }) => {
      for (const onTheMenu of names) {
        const row = rowFor(onTheMenu);
        expect(row.label).toBe(key);
        const filters = app.handleToggleAllergenGroup([], row);
        expect(excludedBy(filters)).toEqual(names);
        expect(pillsOf(filters)).toEqual([names[0]]);
        expect(app.handleToggleAllergenGroup(filters, row)).toEqual([]);
      }
    },
  );

  test('all groups together exclude everything, and allowing one leaves the others', () => {
    const all = offeredAmong(everything).reduce(app.handleToggleAllergenGroup, []);
    expect(excludedBy(all)).toEqual(everything);
    // This row has cod as its one item, yet the press takes away all eleven names of fish: a group
    // is found by its label, not by its items.
    expect(excludedBy(app.handleToggleAllergenGroup(all, rowFor(cod)))).toEqual(
      everything.filter((name) => name !== fish && !fishes.includes(name)),
    );
  });

  test('allowing salmon again still leaves out the fish of other weeks, and fish without a name', () => {
    const row = rowFor(salmon, cod);
    // Allowing salmon swaps the one group filter for nine single ones, marked `isRestOfGroup`.
    // Each of them also covers the group's own name, which is why "Fish" stays excluded though no
    // pill says so.
    const butSalmon = app.handleToggleAllergen(
      app.handleToggleAllergenGroup([], row),
      row,
      'salmon',
    );
    const others = fishes.filter((name) => name !== salmon);
    expect(excludedBy(butSalmon)).toEqual([fish, ...others]);
    expect(pillsOf(butSalmon)).toEqual(others);
    expect(app.isAvoided(butSalmon, row)).toBe(false);
    // With salmon and cod on the menu, salmon was the last one missing, so the singles fold back
    // into the group.
    expect(pillsOf(app.handleToggleAllergen(butSalmon, row, 'salmon'))).toEqual([fish]);
  });

  test('one by one: the last ingredient on the menu makes it the whole group', () => {
    const row = rowFor(salmon, cod, trout);
    const tick = (...keys: AllergenKey[]) =>
      keys.reduce<readonly AppliedFilter[]>(
        (all, key) => app.handleToggleAllergen(all, row, key),
        [],
      );
    expect(excludedBy(tick('salmon', 'cod'))).toEqual([fish, cod, salmon]);
    expect(excludedBy(tick('salmon', 'cod', 'salmon'))).toEqual([fish, cod]);
    expect(pillsOf(tick('salmon', 'cod', 'trout'))).toEqual([fish]);
    // Three ticks exclude all ten fish: once every item on the menu is avoided, the group's filter
    // replaces the single ones and covers the seven that are off the menu too.
    expect(excludedBy(tick('salmon', 'cod', 'trout'))).toEqual([fish, ...fishes]);
  });

  test('a group is not ticked because a week happens to have only what is avoided', () => {
    const onlySalmon = app.handleToggleAllergen([], rowFor(salmon, cod), 'salmon');
    // The same filters meet a shorter menu. `isAvoided` looks for the group's own filter and
    // doesn't count items; otherwise the box would look ticked while tuna was still allowed.
    const nextWeek = rowFor(salmon);
    expect(app.isAvoided(onlySalmon, nextWeek)).toBe(false);
    expect(pillsOf(app.handleToggleAllergenGroup(onlySalmon, nextWeek))).toEqual([fish]);
  });

  // `fish` stands for the group's box. In the third case the group keeps the ticked cod in
  // `replaced`, allowing salmon leaves cod unmarked among eight marked others, and ticking salmon
  // again rebuilds the group with just cod to give back. In the fourth the group came first, so
  // all the singles are marked and none returns.
  test.each<[string, (AllergenKey | 'fish')[], AllergenKey[]]>([
    ['what was ticked before it', ['salmon', 'fish', 'fish'], ['salmon']],
    ['nothing that was ticked one by one', ['salmon', 'cod', 'trout', 'fish'], []],
    [
      'what was ticked before it, also when another one was allowed meanwhile',
      ['cod', 'fish', 'salmon', 'salmon', 'fish'],
      ['cod'],
    ],
    [
      'nothing that was ticked after it',
      ['fish', 'salmon', 'trout', 'trout', 'salmon', 'fish'],
      [],
    ],
  ])('a group that is allowed again leaves %s', (_, presses, left) => {
    const row = rowFor(salmon, cod, trout);
    const filters = presses.reduce<readonly AppliedFilter[]>(
      (all, key) =>
        key === 'fish'
          ? app.handleToggleAllergenGroup(all, row)
          : app.handleToggleAllergen(all, row, key),
      [],
    );
    expect(pillsOf(filters)).toEqual(left.map(app.translateLabel));
  });

  test('a look at the whole group, by its box or its pill, leaves "all but salmon"', () => {
    const row = rowFor(salmon, cod);
    const butSalmon = app.handleToggleAllergen(
      app.handleToggleAllergenGroup([], row),
      row,
      'salmon',
    );
    // The nine singles go into `replaced` with their marks, so that both ways of removing the
    // group can give them back unchanged.
    const whole = app.handleToggleAllergenGroup(butSalmon, row);
    expect(pillsOf(whole)).toEqual([fish]);
    expect(app.handleToggleAllergenGroup(whole, row)).toEqual(butSalmon);
    expect(withoutFilter(whole, { type: 'allergens', id: fish })).toEqual(butSalmon);
  });

  test('a protein of the same name neither counts as avoided nor is taken away', () => {
    // Id and label equal those of the allergen, so the type has to tell the two apart.
    const protein = {
      type: 'proteins',
      id: fish,
      label: fish,
      proteinType: 'fish',
      value: 'x:y',
    } as const;
    const row = rowFor(cod);
    const both = app.handleToggleAllergenGroup([protein], row);
    expect(excludedBy(both)).toEqual([fish, ...fishes]);
    expect(app.handleToggleAllergenGroup(both, row)).toEqual([protein]);
  });

  test('only what is on the menu is offered, not what sounds like it', () => {
    const wheat = app.translateLabel('wheat');
    // Names are compared whole and without regard to case: "Noix de coco" begins like the French
    // name of the tree nuts but matches none of them, while "WHEAT" or "BLÉ" still finds wheat.
    const labels = ['Soy', 'Noix de coco', wheat.toUpperCase()];
    expect(offeredAmong(labels)).toMatchObject([{ label: 'gluten', items: ['wheat'] }]);
    expect(app.uncoveredAllergens(labels.map((label) => ({ label, count: 1 })))).toEqual([
      'Soy',
      'Noix de coco',
    ]);
  });

  test('an index that names allergens by their keys is understood too', () => {
    // The menu is matched in lower case, but the query needs the key with its capital, which
    // `spellingsOf` adds beside the translated names.
    const filters = app.handleToggleAllergenGroup([], rowFor('pineNuts'));
    expect(app.generateAlgoliaFilter(filters)).toContain('NOT allergens:"pineNuts"');
  });
});
