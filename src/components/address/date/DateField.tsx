import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { FieldInput } from '@/components/kit/inputs/Input/fieldTypes';
import { NewsText } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { getFormattedDateWithFullDay, writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { getTranslatedDeliveryDay } from '@/formatting/weekdays';
import { usePurchase } from '@/hooks/plan/purchase';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { setFirstDate } from '@/state/upsell/actions';
import { FieldMessage } from '../fields/FieldMessage';
import { DatesFailure } from './DatesFailure';
import { useDefaultActivationDate } from './deliveryDates';
import { SelectedSubscriptionDate } from './SelectedSubscriptionDate';
import { useOfferedDates } from './useOfferedDates';

interface Props {
  /** Of the address that the box goes to. */
  postalCode?: string;
  /** For a form that can be cancelled: it keeps the chosen date to itself until it is saved. */
  held?: { date?: string; onChange: (date: string) => void };
  editable?: boolean;
  title?: string;
  subtitle?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The date of a first delivery. Its weekday always follows from the date, so the two can't disagree. One
 * that was chosen and can't be had gives way to another, and the field says so.
 */
export function DateField({
  postalCode,
  held,
  editable = true,
  title,
  subtitle,
  containerStyle,
}: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const dispatch = useAppDispatch();
  const purchase = usePurchase();
  const { isLoading, isNotServed, hasFailed, reload } = useOfferedDates(postalCode);
  const { userDeliveryDay, userDeliveryDate, missed } = useDefaultActivationDate(
    postalCode,
    held?.date,
  );
  const hasNone = editable && !userDeliveryDate && !isLoading && !isNotServed && !hasFailed;
  const meta = { touched: hasNone, error: translate('deliveryAddress.dates.none') };

  const openCalendar = () =>
    navigation.navigate('CalendarOverlayModal', {
      postalCode,
      currentlySelectedDate: userDeliveryDate,
      updateDeliveryInfo: ({ date }) =>
        held ? held.onChange(date) : dispatch(setFirstDate(purchase, date)),
    });

  return (
    <View style={containerStyle}>
      {title ? <TitleText text={title} classes="text-lg" numberOfLines={3} /> : null}
      {subtitle ? <BaseText text={subtitle} classes="text-sm" /> : null}
      <SelectedSubscriptionDate
        titleText={translate('deliveryAddress.placeholders.deliveryDay')}
        defaultText={
          userDeliveryDate
            ? `${getTranslatedDeliveryDay(userDeliveryDay)} (${inShort(userDeliveryDate)})`
            : translate('deliveryAddress.defaultDeliveryDayValue')
        }
        editable={editable}
        {...meta}
        onPress={openCalendar}
      />
      <FieldMessage name="deliveryDay" meta={meta} />
      {!!missed && !!userDeliveryDate && (
        <NewsText
          testID="date-dropped"
          text={translate('reactivation.otherDay', {
            wanted: getFormattedDateWithFullDay(missed),
            date: getFormattedDateWithFullDay(userDeliveryDate),
          })}
          classes="mt-1 text-sm text-red-500"
          numberOfLines={0}
        />
      )}
      {hasFailed && <DatesFailure onRetry={reload} />}
    </View>
  );
}

interface FormFieldProps extends Pick<Props, 'postalCode' | 'editable'> {
  input: FieldInput;
}

/** The date field as it stands at the end of an address. */
export function DayFieldFormComponent({ input, ...field }: FormFieldProps) {
  // In the sign-up a date counts at the press. Elsewhere it is saved with the address, or not at all.
  const isHeld = usePurchase() !== 'signup';
  return (
    <DateField
      {...field}
      held={isHeld ? { date: input.value || undefined, onChange: input.onChange } : undefined}
      title={translate('deliveryAddress.placeholders.deliveryDate')}
      containerStyle={tailwind('mt-4')}
    />
  );
}

/** "Jan 8", "8 janv." */
const inShort = (date: string): string =>
  writeDate(readISODate(date), translate('common.monthDayFormat'));
