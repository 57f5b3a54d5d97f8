import type { StoreAccess } from '../contract';
import { saveProfile, type ProfileUpdate } from '../user/saveProfile';
import { setFirstDate } from './actions';

export interface ProfileWithDate extends ProfileUpdate {
  /** Chosen by a former subscriber for the first box, in the same form: "2024-05-07". */
  deliveryDay?: string;
}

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
