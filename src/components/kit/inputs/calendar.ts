import { LocaleConfig } from 'react-native-calendars';

import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';

/** The calendar in the language of the app. Take its parts from here, never from the library. */
export { Calendar } from 'react-native-calendars';

const language = getLanguageCode();

LocaleConfig.locales[language] = {
  monthNames: [...translate('dates.monthNames')],
  monthNamesShort: [...translate('dates.monthNamesShort')],
  dayNames: [...translate('dates.dayNames')],
  dayNamesShort: [...translate('dates.dayNamesShort')],
  today: translate('dates.today'),
};
LocaleConfig.defaultLocale = language;
