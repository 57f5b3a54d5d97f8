import type { StoreAccess } from '../contract';
import { saveProfile } from '../user/saveProfile';
import type { ProfileWithDate } from '../user/types';
import { setFirstDate } from './actions';

export async function saveProfileWithDate(
  store: StoreAccess,
  userId: number,
  { deliveryDay, ...update }: ProfileWithDate,
  options?: Parameters<typeof saveProfile>[3],
) {
  const saved = await saveProfile(store, userId, update, options);
  // The date was offered for this address, so it only counts once the address is saved.
  if (deliveryDay && (saved.address ?? saved.contact)?.ok) {
    store.dispatch(setFirstDate('reactivation', deliveryDay));
  }
  return saved;
}
