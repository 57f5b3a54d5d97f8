import type { Day } from '../../calendar.ts';
import { servingOf } from '../../catalogue/diet.ts';
import { generationOf, menuOf } from '../../catalogue/menu.ts';
import type { Product, ProteinOption } from '../../catalogue/product.ts';
import type { Asking } from '../../catalogue/records/common.ts';
import { currentHit } from '../../catalogue/records/current.ts';
import { olderHit, variantsOf } from '../../catalogue/records/older.ts';
import { TAGS } from '../../catalogue/tags.ts';
import { words, type Language } from '../../catalogue/words.ts';
import type { Fields } from '../../http/bodies.ts';
import { wordsIn } from './text.ts';

export const INDICES: ReadonlyMap<string, Language> = new Map([
  ['product-variants-en-prod', 'en'],
  ['product-variants-fr-prod', 'fr'],
]);

/** An index holds a product once for each protein that it can come with. */
export type IndexRecord = {
  /** What `distinct` tells apart. */
  sku: string;
  /** What filters and facets read. */
  attributes: Fields;
  /** The words that find it, the most telling first. */
  words: string[][];
  /** What a search answers with. */
  hit(): Fields;
};

/** The cart sends people who ask about its fee for frozen goods to search for this word. */
const FROZEN = words('frozen', 'surgelé');

function wordsOf(product: Product, protein: ProteinOption | undefined, language: Language) {
  const labels = [
    ...product.shelves.map(({ title }) => title),
    ...product.tags.map((tag) => TAGS[tag]),
    ...(product.isFrozen ? [FROZEN] : []),
  ];
  const foods = servingOf(product, protein).map(({ name }) => name);
  return [[product.name], [product.subtitle], labels, foods].map((texts) =>
    texts.flatMap((text) => wordsIn(text[language])),
  );
}

/** The menu of a day as an index, in the generation of records that the app expects for it. */
export function indexOf(day: Day, asking: Asking): IndexRecord[] {
  const { world, language } = asking;
  const isOlder = generationOf(world, day) === 'older';
  return menuOf(world, day).flatMap((product) =>
    (product.proteins.length > 0 ? variantsOf(product) : [undefined]).map((protein) => {
      const attributes = currentHit(product, { language }, protein);
      const { objectID, allergens, proteins } = attributes;
      return {
        sku: product.sku,
        attributes,
        words: wordsOf(product, protein, language),
        hit: () =>
          isOlder ? { ...olderHit(product, asking), objectID, allergens, proteins } : attributes,
      };
    }),
  );
}
