import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { FieldInput, FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { FieldMessage } from '../fields/FieldMessage';
import {
  offeredDate,
  selectAvailableDeliveryDates,
  selectEarliestDeliveryDate,
  weekdayOf,
  type ActivationDate,
} from './deliveryDates';
import { SelectedSubscriptionDate } from './SelectedSubscriptionDate';

interface Props {
  input: FieldInput;
  meta: FieldMeta;
  /** Read once, when the field is first drawn. */
  initialValues: ActivationDate;
  editable?: boolean;
  title?: string;
  subtitle?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The date of a delivery. Its weekday always follows from the date, so the two can't disagree. */
export function DateField({
  input,
  meta,
  initialValues,
  editable = true,
  title,
  subtitle,
  containerStyle,
}: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const cycles = useAppSelector(selectAvailableDeliveryDates);
  const earliest = useAppSelector(selectEarliestDeliveryDate);
  const [chosen, setChosen] = useState(initialValues.userDeliveryDate);
  const date = chosen && cycles.length < 2 ? chosen : offeredDate(chosen, cycles, earliest);

  const write = useEffectEvent((value: string) => input.onChange(value));
  useEffect(() => write(date ?? ''), [date]);

  const openCalendar = () =>
    navigation.navigate('CalendarOverlayModal', {
      availableDates: cycles,
      currentlySelectedDate: date,
      updateDeliveryInfo: (choice) => setChosen(choice.date),
    });

  return (
    <View style={containerStyle}>
      {title ? <TitleText text={title} classes="text-lg" numberOfLines={3} /> : null}
      {subtitle ? <BaseText text={subtitle} classes="text-sm" /> : null}
      <SelectedSubscriptionDate
        titleText={translate('deliveryAddress.placeholders.deliveryDay')}
        defaultText={date ? describe(date) : translate('deliveryAddress.defaultDeliveryDayValue')}
        editable={editable}
        touched={meta.touched}
        error={meta.error}
        onPress={openCalendar}
      />
      <FieldMessage name="deliveryDay" meta={meta} />
    </View>
  );
}

/** The date field as it stands at the end of an address. */
export const DayFieldFormComponent = (props: Omit<Props, 'title' | 'containerStyle'>) => (
  <DateField
    {...props}
    title={translate('deliveryAddress.placeholders.deliveryDate')}
    containerStyle={tailwind('mt-4')}
  />
);

/** "Monday (Jan 8)", "Lundi (8 janv.)" */
const describe = (date: string): string =>
  `${getTranslatedDeliveryDay(weekdayOf(date))} (${writeDate(readISODate(date), translate('common.monthDayFormat'))})`;
