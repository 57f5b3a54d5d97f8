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
import type { WeekState } from '@/state/delivery/weekState';
import { WEEK_COLORS, weekWord } from '../status/weekWord';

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
  const isOnItsWay = state === 'onItsWay';
  const date = asHeading(useFriendlyDate(week.date, !isOnItsWay));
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
  const ownWord = state === 'scheduled' ? translate('deliveryScreen.upcoming') : weekWord(state);
  const word = upperCaseStatusText ? ownWord.toUpperCase() : ownWord;
  const wordStyle = [LINE, { color: WEEK_COLORS[state] }];
  const deadline = deadlineOf(props);

  if (isStatusTextStacked) {
    const isSkipped = state === 'skipped';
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

const DEADLINES = {
  scheduled: 'changeByDeliveryDate',
  incomplete: 'changeByDeliveryDate',
  skipped: 'skippedDelivery',
  onItsWay: 'enrouteDeliveryDate',
} as const;

/** The date that counts for a week: that of the delivery for a box on its way, else the cut-off. */
function deadlineOf(week: StatusProps): { label: string; date: string } | undefined {
  const { state, cutoffDate } = week;
  const date = state === 'onItsWay' ? dayOfDelivery(week) : cutoffDate;
  if (state === 'closed' || !date) return undefined;
  return { label: translate(`deliveryScreen.${DEADLINES[state]}`), date };
}

/** It is no cut-off: read on the service's clock, it would slip east of there. */
const dayOfDelivery = ({ date, dateLine, isStatusTextStacked }: StatusProps): string =>
  isStatusTextStacked
    ? writeDate(readISODate(date), translate('common.cutoffDateWithDayNoTime')).replaceAll(
        ' ',
        NO_BREAK,
      )
    : dateLine;

const NO_BREAK = '\u00A0';
