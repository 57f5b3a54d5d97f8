import { BaseText } from '@/components/kit/text/BaseText';
import { usePlanPrice } from '@/hooks/search/useMenuFilters';
import translate from '@/i18n';
import type { PriceFilter } from '@/state/search/types';
import { FilterChoice } from './Choice';

const INCLUDED_IN_PLAN: PriceFilter = {
  type: 'price',
  id: 'plan',
  label: translate('filterScreen.includedInPlan'),
  value: 0,
};

export function PriceOptions() {
  const isPriceKnown = usePlanPrice() !== undefined;
  return (
    <>
      <FilterChoice filter={INCLUDED_IN_PLAN} testID={`price-option-${INCLUDED_IN_PLAN.id}`} />
      {!isPriceKnown && (
        <BaseText text={translate('filterScreen.planPriceUnknown')} classes="ml-8 text-grey-dark" />
      )}
    </>
  );
}
