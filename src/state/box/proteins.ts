import { cartSkuOf } from '../cart/productParams';
import { isSameProtein, proteinOf, proteinSkuOf } from '../cart/quantities';
import type { CartProduct } from '../cart/changeTypes';
import type { CartQuantityItem, TakenOutLine } from '../cart/types';
import type { RootState } from '../contract';
import type { ProteinOption } from '../products/model';
import { primaryOf } from '../products/proteinPrices';
import { avoidedAmong } from '../search/allergens/avoiding';
import { selectAppliedFilters } from '../search/selectors';
import { FILTER_TYPE_ALLERGENS } from '../search/types';
import { selectProteinOptions } from '../variants/selectors';
import { selectBoxKnowledge, selectLineInBox, selectLineTakenOut } from './knowledge';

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

/** Of the proteins of a meal kit, the one that it has in the box, else had there, else usually has. */
export function selectProteinInBox(
  state: RootState,
  deliveryDate: string,
  sku: string,
  options: readonly ProteinOption[],
): ProteinOption | undefined {
  if (options.length < 2) return options[0];
  if (selectBoxKnowledge(state, deliveryDate) !== 'known') return undefined;
  const line = selectLineInBox(state, deliveryDate, sku);
  if (line) return proteinIn(line, options);
  const takenOut = selectLineTakenOut(state, deliveryDate, [sku]);
  if (!takenOut) return usualOf(options);
  // The menu lists a dish whose usual protein suits the customer, whatever it had in the box.
  const former = proteinIn(takenOut, options);
  const isAvoided = avoidedAmong(selectAppliedFilters(state))(former?.allergens ?? []);
  return isAvoided ? usualOf(options) : former;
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
  const withSku = (wanted: string | undefined) =>
    variants.find((variant) => cartSkuOf(variant) === wanted);
  const isInBox = (wanted: string) => !!selectLineInBox(state, deliveryDate, wanted);
  const opened = withSku(sku);
  const knowledge = selectBoxKnowledge(state, deliveryDate);
  // An order names the very product.
  if (variants.length < 2 || knowledge === 'ordered') return opened;
  if (knowledge !== 'known') return undefined;
  if (opened && isInBox(sku)) return opened;
  const skus = variants.map(cartSkuOf);
  return (
    withSku(skus.find(isInBox)) ??
    withSku(selectVariantTakenOut(state, deliveryDate, skus)?.product.public_sku) ??
    opened
  );
}

/**
 * Of these variants the one that was taken out of the box last. Its line doesn't tell its allergens, so it is
 * not offered again while any are avoided.
 */
export const selectVariantTakenOut = (
  state: RootState,
  deliveryDate: string,
  skus: readonly string[],
): TakenOutLine | undefined =>
  selectAppliedFilters(state).some(({ type }) => type === FILTER_TYPE_ALLERGENS)
    ? undefined
    : selectLineTakenOut(state, deliveryDate, skus);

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
