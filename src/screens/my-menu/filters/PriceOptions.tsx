/*
 * Offers the price choices as checklist lines, with a note below them for as long as the user's
 * plan is not known. The lines can be ticked even then.
 */
import { BaseText } from '@/components/kit/text/BaseText';
import { useCurrentPlan } from '@/hooks/search/useCurrentPlan';
import translate from '@/i18n';
import type { PriceFilter } from '@/state/search/types';
import { FilterChoice } from './Choice';

/**
 * The label is translated once, when the module loads.
 */
const PRICE_FILTER_OPTIONS: readonly PriceFilter[] = [
  { type: 'price', id: 'plan', label: translate('filterScreen.includedInPlan'), value: 0 },
];

export function PriceOptions() {
  const isPriceKnown = useCurrentPlan() !== undefined;
  return (
    <>
      {PRICE_FILTER_OPTIONS.map((filter) => (
        <FilterChoice key={filter.id} filter={filter} testID={`price-option-${filter.id}`} />
      ))}
      {!isPriceKnown && (
        <BaseText text={translate('filterScreen.planPriceUnknown')} classes="ml-8 text-grey-dark" />
      )}
    </>
  );
}
