import { trim } from '@/utilities/text';
import type { AddressErrors, AddressFormValues } from '../types';
import { validate } from '../validation';

/** The rules of every address, where blanks alone are no name and no street either. */
export const validateDeliveryInfo = (
  values: AddressFormValues,
  userError?: unknown,
): AddressErrors =>
  validate(
    {
      ...values,
      name: trim(values.name),
      lastName: trim(values.lastName),
      street: trim(values.street),
      phone: trim(values.phone),
    },
    userError,
  );
