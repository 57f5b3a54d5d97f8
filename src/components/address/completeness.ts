/*
 * Tells whether a stored name or address has all its required parts, and picks the matching button
 * text.
 */
import translate from '@/i18n';
import type { AddressModel, UserModel } from '@/state/user/types';

type Named = Pick<UserModel, 'first_name' | 'last_name'> | null;

/** @public */
export const validateFirstName = (user?: Named): boolean => Boolean(user?.first_name);

export const validateFullName = (user?: Named): boolean =>
  Boolean(user?.first_name && user.last_name);

/**
 * Missing, null and empty parts all count as incomplete. Unit, company and phone are not looked
 * at.
 */
export const validateAddress = (address?: AddressModel | null): boolean =>
  Boolean(address?.street && address.city && address.provinceCode && address.postalCode);

/** "Edit" for what is complete, else "Add". */
export const getEditButtonText = (isComplete?: boolean): string =>
  translate(isComplete ? 'buttons.edit' : 'buttons.add');
