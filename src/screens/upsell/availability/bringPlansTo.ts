import { COUNTRY_CODE } from '@/components/address/submittedAddress';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { setLocation } from '@/state/location/actions';
import { selectProvinceCode } from '@/state/location/selectors';
import { fetchPlanPrices } from '@/state/upsell/actions';
import { wantedQuery } from '@/state/upsell/keepPricesCurrent';
import { selectReadyToEatProvinces } from '@/state/upsell/readyMealsArea';

/**
 * Each province has its own plans, prices and taxes. If ready-to-eat meals are sold in this one, and the
 * visitor has no address yet, this switches to it. Returns false if its plans could not be loaded.
 */
export async function bringPlansTo(
  store: StoreAccess,
  postalCode: string,
  province: string,
): Promise<boolean> {
  const state = store.getState();
  const isSoldThere = selectReadyToEatProvinces(state)?.includes(province);
  const canMove =
    !state.userReducer.address?.provinceCode && selectProvinceCode(state) !== province;
  if (!isSoldThere || !canMove) return true;

  const postal = postalCode.toUpperCase();
  const country_code = COUNTRY_CODE.CANADA;
  store.dispatch(setLocation({ postal, region_code: province, country_code }));
  return (await ask(store, fetchPlanPrices(wantedQuery(store.getState())))).ok;
}
