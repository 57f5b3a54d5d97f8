/*
 * Checks that a category record from the content service gets its defaults and its language when
 * it is normalised.
 */
import { normalizeCategory } from './normalize';

test('a sub-category gets what its author left out, and its texts in our language', () => {
  const slug = { 'en-CA': 'bakery', 'fr-CA': 'boulangerie' };
  const { subcategories } = normalizeCategory({
    code: '3Grocery',
    subcategoriesCollection: {
      items: [{ code: '3GDairy', type: null }, null, { slug, title: { 'fr-CA': 'Boulangerie' } }],
    },
  });
  // toMatchObject also compares the length of the array, so the null item must be gone.
  expect(subcategories).toMatchObject([
    { slug: '3GDairy', type: 'regular', level: 'L2', description: null },
    { slug: 'bakery', title: 'Boulangerie', slugs: slug },
  ]);
});
