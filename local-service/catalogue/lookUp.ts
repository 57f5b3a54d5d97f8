import { copies } from './largeMenu.ts';
import type { Product, ProteinOption } from './product.ts';
import { products } from './products/index.ts';

/** A product, and the protein that its SKU stands for where it is that of a variant. */
export type Sellable = { product: Product; protein?: ProteinOption };

/**
 * The older generation sells a meal with another protein as a product of its own, a variant. With
 * the primary protein, or with none, a meal keeps its own SKU.
 */
export const variantSku = ({ sku }: Product, protein?: ProteinOption): string =>
  protein && !protein.isPrimary ? `${sku}-${protein.type.toUpperCase()}` : sku;

const sellables = new Map<string, Sellable>(
  [...products, ...copies].flatMap((product) => [
    [product.sku, { product }],
    ...product.proteins
      .filter(({ isPrimary }) => !isPrimary)
      .map((protein): [string, Sellable] => [variantSku(product, protein), { product, protein }]),
  ]),
);

/** Whatever was ever sold under a SKU, be it on a menu or not. */
export const findSellable = (sku: string): Sellable | undefined => sellables.get(sku);

/** One of a meal's own proteins, by a SKU such as "PRO-SALMON". */
export const findProtein = (product: Product, sku: string): ProteinOption | undefined =>
  product.proteins.find((protein) => protein.sku === sku);

/** The number of servings for a customer who wants this many. */
export const portionsFor = ({ portions }: Product, wanted: number): number =>
  portions.includes(wanted) ? wanted : (portions[0] ?? 1);

export const isSoldIn = (product: Product, province: string): boolean =>
  !product.notSoldIn.includes(province);

/** Below "/images", with a slash in front. */
export const picturePath = ({ slug }: Product): string => `/products/${slug}.webp`;
