import type { AppAction } from '@/state/contract';
import { mapSearchItemToV3Product } from '@/state/products/mappers';
import type { ProductHit, ProductHitV2, ProductModel, ProteinOption } from '@/state/products/model';

/** A current record: a meal kit, sold in Quebec at $11.49 a serving. */
export const aProductHit = (fields: Partial<ProductHit> = {}): ProductHit => ({
  sku: 'MK-STEW',
  type: 'RTC',
  name: 'Harvest stew',
  subtitle: 'with crusty bread',
  image: [{ 'webp-x2m': '/products/stew.webp' }],
  portions: [2, 4],
  prep_time_seconds: 1500,
  QC: { price: 45.96, price_base: 11.49, plan_prices: { family_4_4: 11.49 } },
  ...fields,
});

/** The same dish as an older week has it, at the facility "MTL". */
export const anOlderProductHit = (fields: Partial<ProductHitV2> = {}): ProductHitV2 => ({
  id: 701,
  sku: 'MK-STEW',
  type: 'recipe',
  name: 'Harvest stew',
  image: 'https://pictures.example/stew.jpg',
  quantity: { name: 'Serving', namePlural: 'Servings', value: 4 },
  facilities: [
    {
      facility: 'MTL',
      province: 'QC',
      start_date: 1,
      price: 11.49,
      price_msrp: 11.49,
      plan_prices: { family_4_4: 11.49 },
      quantity: { name: 'Serving', namePlural: 'Servings', value: 4 },
    },
  ],
  ...fields,
});

function productOf(hit: ProductHit, fields: Partial<ProductModel>): ProductModel {
  const product = mapSearchItemToV3Product(hit, 'en', 4, 'QC', 'family_4_4');
  if (!product) throw new Error(`${hit.sku} is not sold in Quebec`);
  return { ...product, id: fields.sku ?? product.id, ...fields };
}

/** A meal kit for four at $11.49 a serving. */
export const aProduct = (fields: Partial<ProductModel> = {}): ProductModel =>
  productOf(aProductHit(), fields);

/** One bag of 500 g at $5.99. */
export const aGrocery = (fields: Partial<ProductModel> = {}): ProductModel =>
  productOf(
    aProductHit({
      sku: 'PL-GRANOLA',
      type: 'PL',
      name: 'Maple granola',
      subtitle: 'with pecans',
      portions: [],
      prep_time_seconds: 0,
      quantity: 1,
      retail_unit: 'bag',
      retail_weight: 500,
      retail_uom: 'g',
      QC: { price: 5.99, price_base: 5.99 },
    }),
    fields,
  );

export const aProtein = (fields: Partial<ProteinOption> = {}): ProteinOption => ({
  sku: 'PR-CHICKEN',
  name: 'Chicken',
  price: 0,
  isPrimary: true,
  ...fields,
});

/** The action that brings the content service's proteins; "No meat" is the choice of none. */
export const proteinsArrive = (): AppAction => ({
  type: 'cms/contentful_content/SET',
  contentType: 'proteinList',
  source: 'index',
  contentfulContent: {
    data: {
      proteinCollection: { items: [{ sku: 'PR-NONE', type: 'vegetarian', title: 'No meat' }] },
    },
  },
});
