import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import translate from '@/i18n';
import { STATES, type RootState } from '@/state/contract';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';

/** They follow the customer's record, also where a saved one stands in for it. */
const wereNeverAskedFor = (state: RootState): boolean =>
  !state.upsellReducer.selectedPlan?.state && selectHasUserFailed(state);

/** Plans that are still held then may be priced for another coupon or province. */
export const useHavePricesFailed = (): boolean =>
  useAppSelector(
    (state) => state.upsellReducer.selectedPlan?.state === STATES.ERROR || wereNeverAskedFor(state),
  );

/** Stands in place of plans whose prices could not be read. */
export function PricesFailure() {
  const store = useAppStore();
  const reloadUser = useReloadUser();
  const retry = () =>
    wereNeverAskedFor(store.getState()) ? reloadUser() : keepPricesCurrent(store);
  return <LoadFailure title={translate('userSubscriptionsScreen.pricesFailed')} onRetry={retry} />;
}
