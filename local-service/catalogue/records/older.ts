import { weekdays } from '../../calendar.ts';
import { allergensOf, nutritionOf, primaryProtein, tracesOf } from '../diet.ts';
import { picturePath, variantSku } from '../lookUp.ts';
import { isSoldOut } from '../menu.ts';
import type { Buyer } from '../prices.ts';
import type { Product, ProteinOption } from '../product.ts';
import type { Language } from '../words.ts';
import type { World } from '../../world.ts';
import { attributesOf, marksOf } from './attributes.ts';
import { ingredientsOf, namesOf, needsOf, nutrientsOf, stepsOf } from './contents.ts';
import { filingOf, type Asking } from './common.ts';
import { areasOf, planPricesOf, pricesOf } from './pricing.ts';

/** In unix seconds: prices hold since the weeks are counted, and have no end. */
const SINCE = Date.parse('2015-01-04T12:00:00Z') / 1000;

/** A detail lists each picture in this many sizes, and the app picks by position. */
const SIZES = 10;

/** This generation numbers its products: only the current one knows them by their SKU alone. */
export const olderIdOf = (sku: string): number =>
  [...sku].reduce((id, letter) => (id * 31 + letter.charCodeAt(0)) % 1_000_000_007, 7);

const typeOf = ({ kind }: Product) => (kind === 'recipe' ? 'recipe' : 'standalone-product');

const quantityOf = (product: Product, language: Language) => ({
  name: product.unit.one[language],
  namePlural: product.unit.many[language],
  value: product.kind === 'recipe' ? 1 : product.pack.count,
});

const weightOf = (product: Product) =>
  product.kind === 'recipe' ? null : { weight: product.pack.size, code: product.pack.measure };

function stockOf(product: Product, world: World) {
  const isLeft = !isSoldOut(world, product);
  if (product.kind !== 'recipe') return isLeft;
  return Object.fromEntries(
    weekdays.map((day) => [day.charAt(0) + day.slice(1).toLowerCase(), isLeft]),
  );
}

/** Each way in which a meal with a choice is sold. Nothing stands for "without a protein". */
export function variantsOf(product: Product): (ProteinOption | undefined)[] {
  if (product.proteins.length === 0) return [];
  return primaryProtein(product) ? [...product.proteins] : [undefined, ...product.proteins];
}

const swappable = (protein: ProteinOption | undefined) => [{ code: protein?.type ?? 'vegetarian' }];

const commonOf = (product: Product, { world, language, origin }: Asking) => ({
  id: olderIdOf(product.sku),
  sku: product.sku,
  type: typeOf(product),
  name: product.name[language],
  subtitle: product.subtitle[language],
  tags: product.tags,
  image: `${origin}/images${picturePath(product)}`,
  in_stock: stockOf(product, world),
  quantity: quantityOf(product, language),
});

export const groupVariantsOf = (product: Product) =>
  variantsOf(product).map((protein) => ({
    sku: variantSku(product, protein),
    parentSKU: product.sku,
    swappable_ingredients: swappable(protein),
  }));

/** A product in the lists and the search of the older generation: a price for each facility. */
export const olderHit = (product: Product, asking: Asking) => ({
  ...commonOf(product, asking),
  objectID: product.sku,
  slug: product.slug,
  calories: nutritionOf(product).calories,
  prep_time: product.minutes,
  weight: weightOf(product),
  ...filingOf(product, asking.language),
  facilities: areasOf(product).map(({ provinceCode: province, facility }) => {
    const { price, regular } = pricesOf(product, { province });
    return {
      facility: facility.facility_label,
      province,
      start_date: SINCE,
      price,
      price_msrp: regular,
      plan_prices: planPricesOf(product, province),
      quantity: quantityOf(product, asking.language),
      attributes: marksOf(product),
      group_variants: groupVariantsOf(product),
      is_4_portion_only: product.portions.join() === '4',
      is_flex: true,
    };
  }),
});

/** A grocery beside the cart. This oldest form knows one province only. */
export function addOnHit(product: Product, asking: Asking & Buyer) {
  const { price, regular } = pricesOf(product, asking);
  return {
    ...commonOf(product, asking),
    weight: weightOf(product)?.weight,
    categories: filingOf(product, asking.language).categories,
    attributes: marksOf(product),
    price,
    price_msrp: regular,
    plan_prices: {},
    is_4_portion_only: false,
  };
}

/** The page of a product, or of one of its variants. */
export function olderDetail(
  product: Product,
  protein: ProteinOption | undefined,
  { world, language, origin, portions, ...buyer }: Asking & Buyer & { portions: number },
) {
  const sku = variantSku(product, protein);
  const { price, regular, percentOff } = pricesOf(product, buyer, protein?.surcharge);
  const { name, namePlural, value } = quantityOf(product, language);
  // The page of a recipe counts the servings in which this customer gets it.
  const count = product.kind === 'recipe' ? portions : value;
  const named = (names: string[]) => names.map((each) => ({ name: each }));
  return {
    id: olderIdOf(sku),
    sku,
    // The kitchen's own number comes first; the lines of a cart carry the second.
    skus: [{ sku: `KIT-${sku}` }, { sku }],
    legacyType: typeOf(product),
    name: product.name[language],
    subtitle: product.subtitle[language],
    description: product.description[language],
    prepTime: product.minutes,
    tags: product.tags,
    images: [
      { images: Array.from({ length: SIZES }, () => ({ path: picturePath(product).slice(1) })) },
    ],
    price: {
      displayPrice: price,
      displayPriceMsrp: regular,
      msrpDiscountPercentage: percentOff,
      unitPrice: null,
    },
    quantity: { quantity: count, displayQuantity: count, nameSingular: name, namePlural },
    weight: weightOf(product),
    isInStock: !isSoldOut(world, product),
    attributes: attributesOf(product),
    allergens: {
      contains: named(namesOf(allergensOf(product, protein), language)),
      mayContains: named(namesOf(tracesOf(product, protein), language)),
    },
    ingredients: ingredientsOf(product, { language, portions, protein }),
    nutrition: Object.fromEntries(
      nutrientsOf(product, protein).map(({ name: key, value: amount, unit }) => [
        key,
        unit ? `${amount} ${unit}` : amount,
      ]),
    ),
    needs: named(needsOf(product, language)),
    steps: stepsOf(product, language).map(({ pictures, ...step }) => ({
      ...step,
      images: pictures.map((path) => ({ url: `${origin}/images${path}` })),
    })),
    swappable_ingredients:
      product.proteins.length > 0 ? swappable(protein ?? primaryProtein(product)) : [],
  };
}
