import { View, type StyleProp, type TextStyle } from 'react-native';
import { DateSkeleton } from './DateSkeleton';
import { getColor } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { asHeading } from '@/formatting/asHeading';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { nonBreaking } from '@/formatting/nonBreaking';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import { hasLeft, isWithoutBox, type WeekState } from '@/state/delivery/weekState';
import { WEEK_LOOKS, weekWord } from '../status/looks';

interface Props {
  /** The day on which the box arrives, "yyyy-MM-dd". */
  date?: string;
  /** Without it a placeholder stands for the status. */
  state?: WeekState;
  /** Until when the week can be changed, as people read it. */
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
export function DateSection({ state, ...week }: Props) {
  const date = asHeading(useFriendlyDate(week.date, !hasLeft(state)));
  return (
    <View>
      {!week.isHomeScreen && <TitleText text={date} role="heading" classes="text-xl leading-7" />}
      {state ? (
        <StatusLines {...week} state={state} dateLine={date} />
      ) : (
        <DateSkeleton height={30} width="70%" />
      )}
    </View>
  );
}

interface StatusProps extends Props {
  state: WeekState;
  dateLine: string;
}

function StatusLines(props: StatusProps) {
  const { state, isStatusTextStacked, upperCaseStatusText = true } = props;
  const ownWord = weekWord(state, { scheduled: translate('deliveryScreen.upcoming') });
  const word = upperCaseStatusText ? ownWord.toUpperCase() : ownWord;
  const wordStyle = [LINE, { color: WEEK_LOOKS[state].color }];
  const deadline = deadlineOf(props);

  if (isStatusTextStacked) {
    const isSkipped = isWithoutBox(state);
    const color = isSkipped ? DARK_RED : (props.textColor ?? DARK_RED);
    return (
      <>
        <TitleText text={word} styles={[wordStyle, props.statusStyles]} />
        {deadline && (
          <BaseText
            text={
              <>
                {deadline.label}{' '}
                {isSkipped ? (
                  <TitleText text={deadline.date} styles={[LINE, { color }]} />
                ) : (
                  deadline.date
                )}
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
      <TitleText text={`${word} `} styles={wordStyle} />
      {deadline && (
        <>
          {deadline.label} <TitleText text={nonBreaking(deadline.date)} styles={LINE} />
        </>
      )}
    </>
  );
  return <BaseText text={line} styles={LINE} />;
}

const LINE = { fontSize: 13, lineHeight: 20 };
const DARK_RED = getColor('red-dark');

type Deadline = 'changeByDeliveryDate' | 'skippedDelivery' | 'enrouteDeliveryDate';

const DEADLINES: Readonly<Record<WeekState, Deadline | undefined>> = {
  scheduled: 'changeByDeliveryDate',
  incomplete: 'changeByDeliveryDate',
  skipped: 'skippedDelivery',
  closed: undefined,
  onItsWay: 'enrouteDeliveryDate',
};

/** The date that counts for a week: that of the delivery for a box on its way, else the cut-off. */
function deadlineOf(week: StatusProps): { label: string; date: string } | undefined {
  const label = DEADLINES[week.state];
  const date = hasLeft(week.state) ? dayOfDelivery(week) : week.cutoffDate;
  return label && date ? { label: translate(`deliveryScreen.${label}`), date } : undefined;
}

/**
 * It is no cut-off: read on the service's clock, it would slip east of there. Where it is too long for its line, it
 * goes on in the next one after the weekday.
 */
const dayOfDelivery = ({ date, dateLine, isStatusTextStacked }: StatusProps): string =>
  isStatusTextStacked
    ? writeDate(readISODate(date), translate('common.cutoffDateWithDayNoTime')).replace(
        / (?=\S+$)/,
        NO_BREAK,
      )
    : dateLine;

const NO_BREAK = '\u00A0';
