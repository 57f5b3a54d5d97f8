/*
 * Checks how meals are sorted into menu sections: which section leads for which plan, and that
 * empty sections are dropped. Each group is boiled down to a string such as "veggie: tacos,curry",
 * so that one comparison covers the order of sections and of meals.
 */
import { aProduct } from '@/testing/aProduct';
import { groupL1ProductsByL2 } from './menuGroups';

const subcategories = ['classic', 'family', 'veggie', 'family-feasts', 'empty'].map((slug) => ({
  code: slug.toUpperCase(),
  slug,
  description: null,
  type: 'regular',
  level: 'L2',
  imageSrc: null,
}));

const filed = (sku: string, ...L2: string[]) => aProduct({ sku, categoriesHeirarchy: { L2 } });

/**
 * Stew has CLASSIC under two parents and must still appear once; curry has no spaces around its
 * arrow and roast has no parent at all. Bread and the unfiled product belong to no section.
 */
const products = [
  filed('stew', '3MKMain > CLASSIC', '3MKAllMeals > CLASSIC'),
  filed('tacos', '3MKMain > FAMILY', '3MKMain > VEGGIE'),
  filed('roast', 'FAMILY-FEASTS'),
  filed('curry', '3MKMain>VEGGIE'),
  filed('bread', '3Grocery > BAKERY'),
  aProduct({ sku: 'unfiled' }),
];

const AS_LISTED = ['classic: stew', 'family: tacos', 'veggie: tacos,curry', 'family-feasts: roast'];

// For the family plan both "family" and "family-feasts" contain the slug, and only the first of
// them is expected.
test.each([
  ['a guest who looks at a plan', 'family', AS_LISTED, true],
  ['an unknown plan', 'brunch', AS_LISTED],
  ['a family', 'family', ['family: tacos', 'classic: stew', 'veggie: tacos,curry']],
  ['a vegetarian', 'vegetarian', [AS_LISTED[2], AS_LISTED[0], AS_LISTED[1], AS_LISTED[3]]],
])(
  'The sections of the menu of %s hold each of their meals once',
  (_, plan, sections, isAnonymous = false) => {
    const groups = groupL1ProductsByL2(products, { subcategories }, plan, isAnonymous);
    expect(
      groups.map((group) => `${group.category.slug}: ${group.products.map(({ sku }) => sku)}`),
    ).toEqual(sections);
  },
);
