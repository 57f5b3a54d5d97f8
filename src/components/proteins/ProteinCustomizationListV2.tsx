/*
 * Turns a protein choice into cards for the shared list, each priced by its difference from
 * `comparedWith`. Presses go back to the choice by index, and a failed reading puts a retry notice
 * in place of the list.
 */
import { PriceDifference } from '@/components/prices/PriceDifference';
import type { ProteinOption } from '@/state/products/model';
import { proteinPriceDifference } from '@/state/products/proteinPrices';
import { ProteinCustomizationList } from './ProteinCustomizationList';
import { ProteinsFailed } from './ProteinsFailed';
import type { ProteinChoice } from './useProteinChoice';

interface Props {
  choice: ProteinChoice;
  /** The protein whose price the others are told against. */
  comparedWith: ProteinOption | undefined;
  servings?: number;
}

/** The proteins of a meal kit in a current week. */
export function ProteinCustomizationListV2({ choice, comparedWith, servings }: Props) {
  if (choice.hasFailed) return <ProteinsFailed retry={choice.retry} />;
  // Cards are mapped one for one from `choice.options`, and must stay so: `selectedIndex` and
  // `select` both count in that array, so filtering or sorting only the cards would pick the wrong
  // protein.
  return (
    <ProteinCustomizationList
      cards={choice.options.map((option) => ({
        title: option.title || option.name || '',
        weight: option.weight,
        picture: option.image?.url,
        price: <PriceDifference difference={proteinPriceDifference(option, comparedWith)} />,
      }))}
      selectedIndex={choice.selectedIndex}
      onSelect={choice.select}
      servings={servings}
      disabled={choice.isClosed}
    />
  );
}
