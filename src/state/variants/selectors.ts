import { createSelector } from 'reselect';
import { itemsOf, type Protein } from '@/services/content';
import { isSameCode } from '@/utilities/text';
import type { RootState } from '../contract';
import type { ProductDetailRecord } from '../productDetail/types';
import { NO_PRIMARY_PROTEIN_SKU, type GroupVariant, type ProteinOption } from '../products/model';

/** A protein of the content service, under the SKU of the variant that comes with it. */
export interface ProteinVariant extends Pick<Protein, 'title' | 'type' | 'image'> {
  sku?: string;
}

/** A variant's record with the name and the picture of its protein. */
export type VariantWithProtein = ProductDetailRecord & Omit<Protein, 'sku'>;

export const VEGETARIAN = 'vegetarian';
const NONE: readonly never[] = [];

const selectProteinList = (state: RootState) => state.cmsReducer.proteinList?.proteinCollection;

const proteinCodeOf = (variant: GroupVariant | undefined) =>
  variant?.swappable_ingredients?.[0]?.code;

export const getProductSKU = (record: GroupVariant | null | undefined): string | undefined =>
  record?.sku || record?.parentSKU;

export const selectProductVariantsBySKU = (
  state: RootState,
  sku: string,
): readonly ProductDetailRecord[] => state.variantsReducer[sku]?.variants ?? NONE;

export const selectAvailableVariants = createSelector(
  [
    selectProteinList,
    (_: RootState, variants: readonly GroupVariant[] | undefined) => variants,
    (_: RootState, _variants: unknown, isV3: boolean) => isV3,
  ],
  (list, variants, isV3): readonly ProteinVariant[] | undefined => {
    if (!variants?.length) return undefined;
    const known = itemsOf(list);
    const keyOf = (protein: Protein) => (isV3 ? protein.sku : protein.type?.toLowerCase());
    const find = (key: string | null | undefined) =>
      key ? known.findLast((protein) => keyOf(protein) === key) : undefined;

    return variants.flatMap((variant) => {
      const bySku = isV3 ? find(variant.sku) : undefined;
      const proteins = bySku
        ? [bySku]
        : (variant.swappable_ingredients ?? []).flatMap(
            ({ code }) => find(code?.toLowerCase()) ?? [],
          );
      return proteins.map(({ title, type, image }) => ({
        title,
        type,
        image,
        sku: getProductSKU(variant),
      }));
    });
  },
);

/** A variant keeps its own SKU: that is what the cart knows it by. */
export const selectProductProteins = createSelector(
  [selectProteinList, (state: RootState, sku: string) => state.variantsReducer[sku]?.variants],
  (list, variants): readonly VariantWithProtein[] | undefined =>
    list
      ? variants?.map((variant) => ({
          ...variant,
          ...itemsOf(list).find(({ type }) => isSameCode(type, proteinCodeOf(variant))),
          sku: variant.sku,
        }))
      : undefined,
);

/**
 * What tells a variant from the others: its protein. Where the content service doesn't name that, it is
 * the first ingredient that is not in all of them.
 */
export function variantTitleOf(
  variant: VariantWithProtein,
  variants: readonly VariantWithProtein[],
): string {
  const isInAll = (name: string) =>
    variants.every(({ ingredients }) => ingredients?.some((each) => each.name === name));
  const own = variant.ingredients?.find(({ name }) => name && !isInAll(name));
  return variant.title || own?.name || variant.name;
}

export const selectProductVariantInfo = createSelector(
  [
    (state: RootState, variants: readonly GroupVariant[] | undefined, _: string, isV3: boolean) =>
      selectAvailableVariants(state, variants, isV3),
    (state: RootState, _: unknown, sku: string) => selectProductProteins(state, sku),
    (_: RootState, variants: readonly GroupVariant[] | undefined) => variants?.length ?? 0,
    (_: RootState, _variants: unknown, sku: string) => sku,
    (_: RootState, _variants: unknown, _sku: string, _isV3: boolean, product?: GroupVariant) =>
      proteinCodeOf(product),
  ],
  (proteinVariants, proteins, variantCount, sku, proteinCode) => {
    const choices = Math.max(proteinVariants?.length ?? 0, variantCount);
    return {
      proteinVariants,
      proteins,
      hasVariants: choices > 0,
      isProteinCustomizable: choices > 1,
      swappedVariant:
        proteinVariants?.find(({ type }) => isSameCode(type, proteinCode))?.title ?? undefined,
      proteinImageForOverlay:
        proteinVariants?.find((variant) => variant.sku === sku && variant.type !== VEGETARIAN)
          ?.image ?? undefined,
    };
  },
);

/** The proteins of a meal kit. Where none comes with it, going without is a choice too. */
export const selectProteinOptions = createSelector(
  [selectProteinList, (_: RootState, proteins: readonly ProteinOption[] | undefined) => proteins],
  (list, proteins): readonly ProteinOption[] => {
    if (!list || !proteins?.length) return NONE;
    const known = itemsOf(list);
    const without = known.find(({ type }) => type === VEGETARIAN);
    const options = proteins.map((protein) => ({
      ...protein,
      // The mapper's stand-in for "none" has no name of its own.
      ...(known.find(({ sku }) => sku === protein.sku) ??
        (protein.sku === NO_PRIMARY_PROTEIN_SKU ? without : undefined)),
    }));
    return without && options.every(({ isPrimary }) => isPrimary === false)
      ? [...options, { ...without, isPrimary: true, price: 0, isNoProteinOption: true }]
      : options;
  },
);
