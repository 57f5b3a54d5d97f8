/*
 * Shows the variants of a dish in the shared protein list, each with its own full price, and
 * translates between the list's indexes and the variant objects that the choice works with.
 */
import { MealPrice } from '@/components/prices/MealPrice';
import { useScheduledSubscription } from '@/hooks/plan';
import { variantTitleOf } from '@/state/variants/selectors';
import { ProteinCustomizationList } from './ProteinCustomizationList';
import { ProteinsFailed } from './ProteinsFailed';
import type { VariantChoice } from './useVariantChoice';

/** The proteins of a dish in an older week, where each is a product with a price of its own. */
export function VariantList({ choice }: { choice: VariantChoice }) {
  // Undefined without a scheduled subscription, in which case the list leaves out its line about
  // servings.
  const servings = useScheduledSubscription()?.product?.number_of_portions;
  const { variants, selected, select } = choice;
  if (choice.hasFailed) return <ProteinsFailed retry={choice.retry} />;
  // Comes after the failure check, so that a failed reading with no variants still offers a retry.
  if (variants.length === 0) return null;
  // The selected variant is found by identity, so a copy with equal fields gives -1 and no card is
  // marked.
  return (
    <ProteinCustomizationList
      cards={variants.map((variant) => ({
        title: variantTitleOf(variant, variants),
        picture: variant.image?.url,
        price: <MealPrice meal={variant} price={variant.price?.displayPrice} />,
      }))}
      selectedIndex={variants.findIndex((variant) => variant === selected)}
      onSelect={(index) => variants[index] && select(variants[index])}
      servings={servings}
      disabled={choice.isClosed}
    />
  );
}
