import { withoutAvoided } from './avoiding';
import type { AllergenKey } from './groups';

const avoiding = (...keys: AllergenKey[]) =>
  keys.map(
    (value) => ({ type: 'allergens', itemType: 'item', id: value, label: value, value }) as const,
  );

const usually = (...allergens: string[]) => ({ isPrimary: true, allergens });
const orWith = (...allergens: string[]) => ({ isPrimary: false, allergens });

test.each([
  // avoided, what the dish names, what its proteins name, offered
  [['cod'], ['Milk'], [], true],
  [['cod'], ['Cod'], [], false],
  [['cod'], ['Salmon'], [], true],
  [['fish'], ['Salmon'], [], false],
  [['milk', 'eggs'], ['Egg'], [], false],
  [['sesameSeeds'], ['Sesame'], [], false],
  [['milk'], [' MILK '], [], false],

  // Somebody who eats some of a group can't tell which of it is meant.
  [['cod'], ['Fish'], [], false],
  [['almonds'], ['Tree nuts'], [], false],
  [['shrimp'], ['Shellfish'], [], false],
  [['wheat'], ['Gluten'], [], false],
  [['cod'], ['Tree nuts', 'Shellfish', 'Gluten'], [], true],

  // The search found the dish by one of its proteins; the usual one goes into the box.
  [['shrimp'], ['Soy'], [usually('Shrimp'), orWith('Soy')], false],
  [['shrimp'], [], [orWith(), usually('Shellfish')], false],
  [['shrimp'], [], [usually(), orWith('Shrimp')], true],
  [['shrimp'], [], [orWith('Shrimp')], true],

  [['shrimp'], undefined, null, true],
  [['shrimp'], 'Shrimp', [], false],
] as const)(
  'somebody who avoids %j is offered %j with %j: %p',
  (avoided, allergens, proteins, isOffered) => {
    const dishes = [{ allergens, proteins }];
    expect(withoutAvoided(dishes, avoiding(...avoided))).toEqual(isOffered ? dishes : []);
  },
);
