/*
 * Reads real entries through `translate` and `translateCode`, so the wordings expected here have
 * to change along with the catalogue.
 */
import translate, { translateCode } from '.';

test('reads texts, lists, tables and plural forms', () => {
  expect(translate('errors.appCrash.title')).toBe(translate('error.appCrash.title'));
  expect(translate('dates.monthNames')).toHaveLength(12);
  // Arrays are compared in order, so the table has to list Sunday first.
  expect(Object.keys(translate('dates.daysOfTheWeek'))).toEqual([
    'SUNDAY',
    'MONDAY',
    'TUESDAY',
    'WEDNESDAY',
    'THURSDAY',
    'FRIDAY',
    'SATURDAY',
  ]);
  expect(translate('ratings.stars', { count: 0, rating: 0 })).toBe('0 Stars');
});

test('the alert for a date that is taken names the next one, if there is one', () => {
  const title = (firstAvailableDate?: string) =>
    translate('errors.delivery_date_unavailable-for-today.title', { firstAvailableDate });

  expect(title('Fri., May. 3')).toMatch(/is tomorrow Fri\., May\. 3\.$/);
  // The undefined date takes the blank before it along, so the full stop follows "tomorrow"
  // directly.
  expect(title()).toMatch(/is tomorrow\.$/);
});

test('a code that a service sends has its text or the default', () => {
  const payment = (code: string) =>
    translateCode('errors', `${code}.title`, translate('errors.genericPayment.title'));

  expect(payment('insufficient_funds')).toMatch(/insufficient funds/);
  expect(payment('brand-new-code')).toBe('Sorry, something went wrong with your payment.');
  // A code that leads to a table instead of a text gets the default, so the caller can show the
  // result as it is.
  expect(translateCode('errors', 'generic', 'a table is no text')).toBe('a table is no text');
});
