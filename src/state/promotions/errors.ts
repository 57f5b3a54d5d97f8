import translate from '@/i18n';
import { ERROR_CODES } from '../errorCodes';

/** The service refuses with a code in some cases and with an English sentence in others. */
const FREE_BOX_ERROR_MESSAGES = [
  ['The email field is required.', 'required'],
  ['The email must be a valid email address.', 'emailInvalid'],
  ['email-already-shared', 'emailAlreadyShared'],
  ['email-already-registered', 'emailAlreadyRegistered'],
  ['A customer account already exists with this email address.', 'emailAlreadyRegistered'],
  ['insufficient-freeboxes-remaining', 'insufficientFreeBoxes'],
  [ERROR_CODES.LEAD_ALREADY_REFERRED, 'lead-already-referred-by-user'],
] as const;

/** What the customer reads when a free box or an invitation was not sent. */
export function getFreeBoxErrors(refusal: string | undefined): string {
  for (const [known, key] of FREE_BOX_ERROR_MESSAGES) {
    if (known === refusal) return translate(`shareField.freeBoxes.errors.${key}`);
  }
  return translate('errors.generic-error.title');
}
