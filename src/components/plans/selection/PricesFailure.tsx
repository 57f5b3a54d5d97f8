import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';

/** Plans that are still held then may be priced for another coupon or province. */
export const useHavePricesFailed = (): boolean =>
  useAppSelector((state) => state.upsellReducer.selectedPlan?.state === STATES.ERROR);

/** Stands in place of plans whose prices could not be read. */
export function PricesFailure() {
  const store = useAppStore();
  return (
    <LoadFailure
      title={translate('userSubscriptionsScreen.pricesFailed')}
      onRetry={() => keepPricesCurrent(store)}
    />
  );
}
