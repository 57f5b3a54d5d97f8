import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useReloadUser } from '@/hooks/useReloadUser';
import translate from '@/i18n';
import { STATES, type RootState } from '@/state/contract';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';

/** Prices are only requested after the customer's record has loaded. */
const wereNeverAskedFor = (state: RootState): boolean =>
  !state.upsellReducer.selectedPlan?.state && selectHasUserFailed(state);

/** After a failure, the plans in the store may have the prices of another coupon or province. */
export const useHavePricesFailed = (): boolean =>
  useAppSelector(
    (state) => state.upsellReducer.selectedPlan?.state === STATES.ERROR || wereNeverAskedFor(state),
  );

/** Replaces the plans if their prices could not be loaded. */
export function PricesFailure() {
  const store = useAppStore();
  const reloadUser = useReloadUser();
  const retry = () =>
    wereNeverAskedFor(store.getState()) ? reloadUser() : keepPricesCurrent(store);
  return <LoadFailure title={translate('userSubscriptionsScreen.pricesFailed')} onRetry={retry} />;
}
