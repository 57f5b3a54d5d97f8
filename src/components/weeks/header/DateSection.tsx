import { View, type StyleProp, type TextStyle } from 'react-native';
import { DateSkeleton } from '@/components/kit/placeholders/DateSkeleton';
import { getColor } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { asHeading } from '@/formatting/asHeading';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { unbroken } from '@/formatting/unbroken';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { isEnRoute, isUpcoming } from '@/state/delivery/orderStatus';

interface Props {
  selectedDeliveryDate?: string;
  /** Where the delivery was moved to: shown in place of `selectedDeliveryDate`. */
  newSelectedDeliveryDate?: string;
  /** The date of the order on its way, while `isEnrouteSelected`. */
  selectedDate?: string;
  isEnrouteSelected?: boolean;
  weekSkipped?: boolean;
  deliveryStatus?: string;
  /** As people read it. Without it a placeholder stands for the status. */
  cutoffDate?: string;
  /** Leaves out the date. */
  isHomeScreen?: boolean;
  /** The status on one line, the cut-off on the next. */
  isStatusTextStacked?: boolean;
  upperCaseStatusText?: boolean;
  /** Of the first and the second of the stacked lines. */
  statusStyles?: StyleProp<TextStyle>;
  textColor?: string;
}

/** The date of a week, how it stands, and until when that can be changed. */
export function DateSection(props: Props) {
  const date = useDateLine(props);
  return (
    <View>
      {!props.isHomeScreen && <TitleText text={date} role="heading" classes="text-xl leading-7" />}
      {props.cutoffDate ? <StatusLines {...props} /> : <DateSkeleton height={30} width="70%" />}
    </View>
  );
}

function StatusLines(props: Props) {
  const { isEnrouteSelected, weekSkipped, isStatusTextStacked, upperCaseStatusText = true } = props;
  const isSkipped = !!weekSkipped && !isEnrouteSelected;
  const word = upperCaseStatusText ? statusWordOf(props).toUpperCase() : statusWordOf(props);
  const wordStyle = [LINE, { color: getColor(isSkipped ? 'red' : 'teal') }];
  const { label, date } = deadlineOf(props, useDateLine(props));

  if (isStatusTextStacked) {
    const color = isSkipped ? DARK_RED : (props.textColor ?? DARK_RED);
    // The day of a delivery goes to the next line as a whole.
    const words = isEnrouteSelected ? date.replaceAll(' ', '\u00A0') : date;
    const deadline = isSkipped ? <TitleText text={date} styles={[LINE, { color }]} /> : words;
    return (
      <>
        <TitleText text={word} styles={[wordStyle, props.statusStyles]} />
        {date !== '' && (
          <BaseText
            text={
              <>
                {label} {deadline}
              </>
            }
            styles={[LINE, { color }]}
          />
        )}
      </>
    );
  }
  const line = (
    <>
      {word !== '' && <TitleText text={`${word} `} styles={wordStyle} />}
      {date !== '' && (
        <>
          {label} <TitleText text={unbroken(date)} styles={LINE} />
        </>
      )}
    </>
  );
  return <BaseText text={line} styles={LINE} />;
}

const LINE = { fontSize: 13, lineHeight: 20 };
const DARK_RED = getColor('red-dark');

function useDateLine(week: Props): string {
  const { isEnrouteSelected, selectedDate } = week;
  const ownDate = week.newSelectedDeliveryDate || week.selectedDeliveryDate;
  const date = useFriendlyDate(isEnrouteSelected ? selectedDate : ownDate, !isEnrouteSelected);
  return asHeading(date);
}

function statusWordOf({ isEnrouteSelected, deliveryStatus }: Props): string {
  if (isEnrouteSelected || isEnRoute(deliveryStatus))
    return translate('deliveryScreen.arrivingDeliveries');
  if (isWeekSkipped(deliveryStatus)) return translate('cartScreen.cart.orderStatus.skipped');
  return isUpcoming(deliveryStatus) ? translate('deliveryScreen.upcoming') : '';
}

function deadlineOf(week: Props, dateLine: string): { label: string; date: string } {
  if (!week.isEnrouteSelected) {
    const label = week.weekSkipped ? 'skippedDelivery' : 'changeByDeliveryDate';
    return { label: translate(`deliveryScreen.${label}`), date: week.cutoffDate ?? '' };
  }
  // A day of delivery is no cut-off: read on the service's clock, it would slip east of there.
  const date = week.isStatusTextStacked
    ? writeDate(readISODate(week.selectedDate), translate('common.cutoffDateWithDayNoTime'))
    : dateLine;
  return { label: translate('deliveryScreen.enrouteDeliveryDate'), date };
}
