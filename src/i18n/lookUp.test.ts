/*
 * Checks how a dotted key becomes a text, a list or a branch, against two small catalogues held
 * here. The table of cases reads the English one alone; later tests put the French one in front of
 * it where falling back matters. The trees and options go in with each call and nothing is kept
 * between calls, so the cases don't depend on their order.
 */
import { lookUp } from './lookUp';

/**
 * `items` has no `zero` and `perUnit` has one: a count of 0 takes `other` in the first and `zero`
 * in the second.
 */
const en = {
  cart: {
    add: 'Add {{amount}} more, {{amount}}!',
    left: 'Add {{amount}} more in {0}',
    empty: '',
    items: { one: '{{count}} item', other: '{{count}} items' },
    perUnit: { zero: 'per {{name}}', one: 'per {{name}}', other: '{{count}} {{name}}' },
  },
  weeks: { '1': 'Delivery 1' },
  days: ['Sunday {{year}}', 'Monday {{year}}'],
  alert: 'The delivery is tomorrow, {{date}}.',
  onlyEnglish: 'Only {{here}}',
};
const fr = { cart: { add: 'Ajoutez {{amount}}', items: { one: 'un article', other: 'articles' } } };

describe('the text of a key', () => {
  // NaN is written as an empty text, so the blank before `{{amount}}` goes with it and "Add more"
  // keeps a single one.
  test.each([
    ['fills every place of a value', 'cart.add', { amount: '$5' }, 'Add $5 more, $5!'],
    ['finds numbered entries', 'weeks.1', {}, 'Delivery 1'],
    [
      'takes a value as it stands',
      'alert',
      { date: '$& {{x}}' },
      'The delivery is tomorrow, $& {{x}}.',
    ],
    [
      'puts commas between the texts of a list',
      'cart.left',
      { amount: ['3', '4'] },
      'Add 3,4 more in {0}',
    ],
    ['leaves markers for components alone', 'cart.left', { amount: 12 }, 'Add 12 more in {0}'],
    ['keeps an empty text', 'cart.empty', { defaultValue: 'x' }, ''],
    ['closes the gap of a value that is not known', 'alert', {}, 'The delivery is tomorrow.'],
    ['never shows NaN', 'cart.left', { amount: NaN }, 'Add more in {0}'],
    ['one', 'cart.items', { count: 1 }, '1 item'],
    ['several', 'cart.items', { count: 3 }, '3 items'],
    ['none, without a form of its own', 'cart.items', { count: 0 }, '0 items'],
    ['none, with a form of its own', 'cart.perUnit', { count: 0, name: 'bag' }, 'per bag'],
    ['part of one', 'cart.items', { count: 1.5 }, '1.5 items'],
    ['gives the default for a key that is nowhere', 'cart.nope', { defaultValue: 'Oops' }, 'Oops'],
    ['does not take an inherited name for a text', 'constructor', { defaultValue: 'Oops' }, 'Oops'],
    ['does not look inside a text', 'alert.length', { defaultValue: 'Oops' }, 'Oops'],
  ])('%s', (_, key, options, text) => {
    expect(lookUp([en], key, options)).toBe(text);
  });

  test('names a key that is nowhere', () => {
    expect(lookUp([fr, en], 'cart.nope')).toMatch(/missing.*cart\.nope/);
  });

  test('fills each text of a list and gives a branch as it is', () => {
    expect(lookUp([en], 'days', { year: 2024 })).toEqual(['Sunday 2024', 'Monday 2024']);
    // `toBe` asks for the very same object. With a `count` one of its forms would be chosen
    // instead.
    expect(lookUp([en], 'cart.items')).toBe(en.cart.items);
  });

  test('falls back key by key', () => {
    expect(lookUp([fr, en], 'cart.add', { amount: 5 })).toBe('Ajoutez 5');
    // French has a `cart` but no `perUnit` in it: the whole path decides, not its first step.
    expect(lookUp([fr, en], 'cart.perUnit', { count: 2, name: 'bags' })).toBe('2 bags');
    expect(lookUp([fr, en], 'onlyEnglish', { here: 'here' })).toBe('Only here');
  });
});
