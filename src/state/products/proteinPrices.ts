import type { ProductPriceModel, ProteinOption } from './model';

/** What a serving costs more with one protein than with another, in dollars. */
export const proteinPriceDifference = (
  protein: ProteinOption | undefined,
  other: ProteinOption | undefined,
): number => ((protein?.price ?? 0) - (other?.price ?? 0)) / 100;

/**
 * The usual protein of a meal: it comes with it unless another is chosen, and the price holds it already.
 * There is none where all of them are extras.
 */
export const primaryOf = <Protein extends { isPrimary?: boolean }>(
  options: readonly Protein[] | null = [],
): Protein | undefined => options?.find(({ isPrimary }) => isPrimary);

/** What a choice adds to the price of a meal, which holds its primary protein already. */
export const surchargeOf = (
  protein: ProteinOption | undefined,
  options: readonly ProteinOption[] = [],
): number =>
  !protein || protein.isPrimary ? 0 : proteinPriceDifference(protein, primaryOf(options));

/** The price of a meal with a protein that adds this many dollars a serving. */
export const withSurcharge = (price: ProductPriceModel, surcharge: number): ProductPriceModel => {
  const { displayPrice, displayPriceMsrp, unitPrice } = price;
  const add = (amount: number | undefined, servings = 1) => amount && amount + surcharge * servings;
  return {
    ...price,
    // A meal that the plan has no price for is priced as a whole.
    displayPrice: add(displayPrice, unitPrice && displayPrice ? displayPrice / unitPrice : 1),
    displayPriceMsrp: add(displayPriceMsrp),
    unitPrice: add(unitPrice ?? undefined),
  };
};
