import { withLatinDigits } from './digits';

/** The digits alone, as the service keeps them. An iPhone's contacts copy invisible characters around them. */
export const sanitizePhoneNumber = (phone = ''): string =>
  withLatinDigits(phone).replace(/[()\s\u200b-\u206f-]/g, '');

/** With or without the country's 1 in front; an extension may follow. */
const PHONE_NUMBER = /^(?:\+?1)?(\d{3})(\d{3})(\d{4})(.*)$/;

/** "(514) 555-1234 x12". What is not a whole number yet stays as it was typed. */
export function formatContact(phone?: string | null): string {
  if (!phone) return '';
  const [, area, exchange, line, extension] = PHONE_NUMBER.exec(sanitizePhoneNumber(phone)) ?? [];
  return area ? `(${area}) ${exchange}-${line} ${extension}`.trim() : phone;
}
