import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { FieldInput, FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import { NewsText } from '@/components/kit/notices/News';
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
import { DatesFailure } from './DatesFailure';
import {
  offeredDate,
  selectEarliestDeliveryDate,
  weekdayOf,
  type ActivationDate,
} from './deliveryDates';
import { SelectedSubscriptionDate } from './SelectedSubscriptionDate';
import { useOfferedDates } from './useOfferedDates';

interface Props {
  input: FieldInput;
  meta: FieldMeta;
  /** Of the address that the box goes to. */
  postalCode?: string;
  /** What holds until another date is chosen here. */
  initialValues: ActivationDate;
  editable?: boolean;
  /** Hears of a date as soon as it is chosen. */
  onChoose?: (date: string) => void;
  title?: string;
  subtitle?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The date of a delivery. Its weekday always follows from the date, so the two can't disagree. One that
 * can no longer be had gives way to another, and the field says so.
 */
export function DateField({
  input,
  meta,
  postalCode,
  initialValues,
  editable = true,
  onChoose,
  title,
  subtitle,
  containerStyle,
}: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const { cycles, hasFailed, reload } = useOfferedDates(postalCode);
  const earliest = useAppSelector((state) => selectEarliestDeliveryDate(state, postalCode));
  const [own, setOwn] = useState<string>();
  const wish = own ?? initialValues.userDeliveryDate;
  const isChoiceKnown = cycles.length > 1;
  const date = wish && !isChoiceKnown ? wish : offeredDate(wish, cycles, earliest);
  const chosen = own ?? initialValues.chosenDate;
  // A date that has stood here as one that can be had counts as chosen: nobody has to press it first.
  if (isChoiceKnown && !chosen && date) setOwn(date);

  const write = useEffectEvent((value: string) => input.onChange(value));
  useEffect(() => write(date ?? ''), [date]);

  const openCalendar = () =>
    navigation.navigate('CalendarOverlayModal', {
      postalCode,
      currentlySelectedDate: date,
      updateDeliveryInfo: (choice) => {
        setOwn(choice.date);
        onChoose?.(choice.date);
      },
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
      {isChoiceKnown && !!chosen && chosen !== date && (
        <NewsText
          testID="date-dropped"
          text={translate('deliveryAddress.dates.closed')}
          classes="mt-1 text-sm text-red-500"
          numberOfLines={0}
        />
      )}
      {hasFailed && <DatesFailure onRetry={reload} />}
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
