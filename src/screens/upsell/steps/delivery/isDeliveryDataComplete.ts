import type { AddressModel, UserModel } from '@/state/user/types';

/** Whether a box could be sent without asking anything more. */
export const isDeliveryDataComplete = (user: UserModel = {}, address: AddressModel = {}): boolean =>
  [
    user.first_name,
    user.last_name,
    user.phone,
    address.street,
    address.city,
    address.provinceCode,
    address.postalCode,
    address.residenceType,
  ].every(Boolean);
