import { sanitizePhoneNumber } from '@/formatting/phoneNumbers';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { setPendingProfileUpdate } from '@/state/payment/actions';
import { saveProfileWithDate } from '@/state/upsell/saveProfileWithDate';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { bare } from '@/state/user/address';
import { ADDRESS_FIELDS, CONTACT_FIELDS, toOurs, toTheirs } from '@/state/user/profileFields';
import type { ProfileWithDate, UserModel } from '@/state/user/types';
import type { SubmittedAddress } from '../types';
import { refusalOf } from '../useDeliveryArea';
import { checkUpdatedProfileFields } from './checkUpdatedProfileFields';

/** "needsCard": the change waits, and is sent when the card has been entered again. */
export type ProfileOutcome =
  'saved' | 'onlyContactSaved' | 'onlyAddressSaved' | 'needsCard' | 'notServed' | 'failed';

/** Saves what a form of address and contact holds. It takes the place of a change that was waiting. */
export async function handleProfileUpdate(
  store: StoreAccess,
  submitted: SubmittedAddress,
): Promise<ProfileOutcome> {
  const { user, address } = store.getState().userReducer;
  if (!user?.id) return 'failed';
  const hasSignedOut = followSession(store);
  // The button can be pressed before we have heard whether we deliver to a new postal code.
  if (bare(submitted.postalCode) !== bare(address?.postalCode)) {
    const { state } = await ask(store, fetchAvailableInitialCycles(submitted.postalCode));
    if (hasSignedOut()) return 'failed';
    if (refusalOf(submitted.postalCode, state.userReducer)) return 'notServed';
  }

  const values = withStoredContact(submitted, user);
  const { requiredFieldsUpdated, ...kinds } = checkUpdatedProfileFields(values, address, user);
  const update = { ...profileUpdateOf(values, user), ...kinds };
  if (requiredFieldsUpdated) {
    store.dispatch(setPendingProfileUpdate(update));
    return 'needsCard';
  }
  const saved = await saveProfileWithDate(store, user.id, update, { addressId: values.id });
  return saved.isSaved ? 'saved' : (saved.savedPart ?? 'failed');
}

/** What a form does not ask for stays as it is. */
const withStoredContact = (values: SubmittedAddress, user: UserModel): SubmittedAddress => ({
  ...toOurs(CONTACT_FIELDS, user),
  ...values,
});

/** A valid form, as the service takes it. */
export function profileUpdateOf(submitted: SubmittedAddress, user: UserModel): ProfileWithDate {
  const values = withStoredContact(submitted, user);
  return {
    userFormatted: {
      ...toTheirs(CONTACT_FIELDS, values),
      phone: sanitizePhoneNumber(values.phone),
      email: user.email,
    },
    addressFormatted: {
      ...toTheirs(ADDRESS_FIELDS, values),
      user_id: user.id ?? undefined,
      country_code: values.country,
      is_default: true,
    },
    deliveryDay: values.deliveryDay,
  };
}
