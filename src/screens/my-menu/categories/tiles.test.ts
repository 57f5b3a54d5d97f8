/*
 * Checks the counts on the tiles when two sub-categories hold the same dishes.
 */
import { aProduct } from '@/testing/aProduct';
import { tilesOf } from './tiles';

test('"All" counts a dish once that stands in two sub-categories', () => {
  const dishes = ['TACOS', 'SOUP'].map((sku) => aProduct({ sku }));
  const subcategory = { title: '', description: null, type: '', level: 'L2', imageSrc: null };
  const subcategories = ['family', 'classic'].map((code) => ({ ...subcategory, code }));
  const tiles = tilesOf(
    { code: '3MKMain', title: 'Meals', subcategories },
    subcategories.map((category) => ({ category, products: dishes })),
  );
  // The groups have four entries together, but "All" counts distinct skus, TACOS and SOUP, and so
  // shows 2.
  expect(tiles.map(({ count }) => count)).toEqual([2, 2, 2]);
});
