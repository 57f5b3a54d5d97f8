/*
 * Runs the variant selectors on a state into which withProteins puts a small protein list, and
 * checks which titles, SKUs and pictures come out. The last test first stores its variants through
 * setProductVariants; the others pass their data as arguments.
 */
import { aProtein } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import type { RootState } from '../contract';
import { setProductVariants } from './actions';
import {
  selectProductProteins,
  selectProductVariantInfo,
  selectProteinOptions,
  variantTitleOf,
} from './selectors';

const items = [
  { sku: 'PR-CHICKEN', type: 'Chicken', title: 'Chicken breast', image: { url: '//chicken' } },
  { sku: 'PR-NONE', type: 'vegetarian', title: 'No meat', image: { url: '//leaf' } },
];

const withProteins = (state = aStore().getState()): RootState => ({
  ...state,
  cmsReducer: { state: 'SUCCESS', proteinList: { proteinCollection: { items } } },
});

/**
 * With sku undefined, getProductSKU falls back on parentSKU, so such a variant goes by STEW.
 */
const aVariant = (sku: string | undefined, code: string) => ({
  id: code,
  name: 'Stew',
  sku,
  parentSKU: 'STEW',
  swappable_ingredients: [{ code }],
});

// Going without is added where each flag is exactly false: two false flags give three options, one
// undefined flag gives just its own.
test.each([
  [
    [false, false],
    ['Chicken breast', 'Chicken breast', 'No meat'],
  ],
  [
    [true, false],
    ['Chicken breast', 'Chicken breast'],
  ],
  [[undefined], ['Chicken breast']],
  [[], []],
])('proteins that are primary %j offer %j', (flags, titles) => {
  const options = selectProteinOptions(
    withProteins(),
    flags.map((isPrimary) => aProtein({ isPrimary })),
  );
  expect(options.map(({ title }) => title)).toEqual(titles);
});

test('a card learns its variants’ proteins, and nothing new when the store changes', () => {
  const state = withProteins();
  // CHICKEN finds the type Chicken because both are lowercased first.
  const variants = [aVariant(undefined, 'CHICKEN'), aVariant('STEW-V', 'vegetarian')];
  const info = selectProductVariantInfo(state, variants, 'STEW', false);
  expect(info).toMatchObject({
    proteinVariants: [{ sku: 'STEW' }, { sku: 'STEW-V' }],
    isProteinCustomizable: true,
    proteinImageForOverlay: { url: '//chicken' },
  });
  // STEW-V has a picture too, //leaf, but the vegetarian type is kept out of the overlay.
  expect(
    selectProductVariantInfo(state, variants, 'STEW-V', false).proteinImageForOverlay,
  ).toBeUndefined();
  expect(selectProductVariantInfo(state, undefined, 'MILK', false).hasVariants).toBe(false);
  // The copied state holds the same lists, so the memo has to return the same object, even after
  // two other calls.
  expect(selectProductVariantInfo({ ...state }, variants, 'STEW', false)).toBe(info);
});

test('variants whose proteins nobody names are told apart by what only they contain', () => {
  const stew = (...ingredients: string[]) => ({
    id: ingredients.join(),
    name: 'Stew',
    ingredients: ingredients.map((name) => ({ name })),
  });
  // Carrot is in all three, so the first variant falls back on its own name.
  const variants = [stew('Carrot'), stew('Chicken', 'Carrot'), stew('Bison', 'Carrot')];
  expect(variants.map((variant) => variantTitleOf(variant, variants))).toEqual([
    'Stew',
    'Chicken',
    'Bison',
  ]);
});

test('a variant takes the name of its protein but keeps the SKU that the cart knows', () => {
  const { dispatch, getState } = aStore();
  const data = [[aVariant('STEW', 'chicken')], aVariant('STEW-B', 'bison')];
  dispatch(setProductVariants({ data }, { sku: 'STEW' }));
  // The matched protein brings its own SKU, PR-CHICKEN, which must not replace STEW.
  const proteins = selectProductProteins(withProteins(getState()), 'STEW');
  expect(proteins?.map(({ sku, title }) => [sku, title])).toEqual([
    ['STEW', 'Chicken breast'],
    ['STEW-B', undefined],
  ]);
});
