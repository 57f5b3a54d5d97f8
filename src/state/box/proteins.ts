import { cartSkuOf } from '../cart/productParams';
import { isSameProtein, proteinOf, proteinSkuOf } from '../cart/quantities';
import type { CartProduct } from '../cart/changeTypes';
import type { CartQuantityItem } from '../cart/types';
import type { RootState } from '../contract';
import type { ProteinOption } from '../products/model';
import { primaryOf } from '../products/proteinPrices';
import { selectProteinOptions } from '../variants/selectors';
import { selectBoxKnowledge, selectLineInBox } from './knowledge';

// The one place that says which protein a dish has in the box of a week. All give nothing while nobody
// can tell: the allergens of the usual protein would then be those of another dish.

/** The last of the options with this SKU; -1 when there is none. */
export const findProteinIndex = (options: readonly ProteinOption[], sku?: string | null): number =>
  sku ? options.findLastIndex((option) => option.sku === sku) : -1;

/** Without a usual protein, and without the choice of none, the first has to do. */
const usualOf = (options: readonly ProteinOption[]) => primaryOf(options) ?? options[0];

function proteinIn(line: CartQuantityItem, options: readonly ProteinOption[]) {
  const protein = proteinOf(line);
  const named = options[findProteinIndex(options, protein?.sku)];
  if (named || !isSameProtein(protein, null)) return named;
  return options.findLast((option) => isSameProtein(option, null)) ?? usualOf(options);
}

/** Of the proteins of a meal kit, the one that it has in the box, else usually has. */
export function selectProteinInBox(
  state: RootState,
  deliveryDate: string,
  sku: string,
  options: readonly ProteinOption[],
): ProteinOption | undefined {
  if (options.length < 2) return options[0];
  if (selectBoxKnowledge(state, deliveryDate) !== 'known') return undefined;
  const line = selectLineInBox(state, deliveryDate, sku);
  return line ? proteinIn(line, options) : usualOf(options);
}

/**
 * The same for a dish of an older week, where each protein makes a product of its own. `sku` is that of the
 * product that was opened.
 */
export function selectVariantInBox<Found extends CartProduct>(
  state: RootState,
  deliveryDate: string,
  sku: string,
  variants: readonly Found[],
): Found | undefined {
  const isInBox = (variant: Found) => !!selectLineInBox(state, deliveryDate, cartSkuOf(variant));
  const opened = variants.find((variant) => cartSkuOf(variant) === sku);
  const knowledge = selectBoxKnowledge(state, deliveryDate);
  // An order names the very product.
  if (variants.length < 2 || knowledge === 'ordered') return opened;
  if (knowledge !== 'known') return undefined;
  return opened && isInBox(opened) ? opened : (variants.find(isInBox) ?? opened);
}

/** What the protein of a dish in the box is called. */
export function selectProteinNameInBox(
  state: RootState,
  deliveryDate: string,
  sku: string,
): string | undefined {
  const line = selectLineInBox(state, deliveryDate, sku);
  const protein = proteinOf(line);
  if (!proteinSkuOf(protein)) return undefined;
  const [known] = selectProteinOptions(state, line?.product.protein ?? undefined);
  return known?.title || protein?.title || protein?.name;
}
