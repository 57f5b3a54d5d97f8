/*
 * Compares the first date that can be had with the one wished for, and warns if they differ. The
 * wish is either a date that was missed or just a weekday, and the text depends on whether another
 * date exists at all.
 */
import { useOfferedDates } from '@/components/address/date/useOfferedDates';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { getFormattedDateWithFullDay } from '@/formatting/dates';
import { getTranslatedDayOfWeek } from '@/formatting/weekdays';
import { useFirstDate } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { getLanguageCode, LANGUAGES } from '@/i18n/language';
import { isAsWished } from '@/state/upsell/firstDate';

/** Says so when a first box can't come to the customer's address on the day that they want, and when it comes. */
export function DayNotServed() {
  const postalCode = useAppSelector((state) => state.userReducer.address?.postalCode);
  const { isNotServed } = useOfferedDates(postalCode);
  const first = useFirstDate();
  // A guess is no ground for a warning yet, and a granted wish needs none.
  if (first.isGuess || isAsWished(first)) return null;
  // A missed date is named in full, as "Thursday, May 13"; a mere weekday, as FRIDAY, gives
  // "Friday" in the customer's language.
  const wanted = first.missed
    ? getFormattedDateWithFullDay(first.missed)
    : getTranslatedDayOfWeek(first.weekday ?? '', LANGUAGES.EN, getLanguageCode());
  const date = getFormattedDateWithFullDay(first.date);
  return (
    <Alert
      type={TYPES.WARN}
      desc={
        first.date
          ? translate('reactivation.otherDay', { wanted, date })
          : translate(isNotServed ? 'signUpSteps.notServed' : 'deliveryAddress.dates.none')
      }
      numberOfLines={0}
    />
  );
}
