/*
 * Shows one week as a row: its date, a word for its state, and a button to skip or unskip it.
 * `useWeekState` supplies the word and `useWeekChange` the change on offer, both looked up by
 * `deliveryDate`. A press sends that change through `useSkipping`. Where a known week offers no
 * change, the reason stands under the word.
 */
import { View } from 'react-native';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { SkipButton } from '@/components/weeks/buttons/SkipButton';
import { UnskipButton } from '@/components/weeks/buttons/UnskipButton';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { FilledAnew } from '@/components/weeks/FilledAnew';
import { WEEK_LOOKS, weekWord } from '@/components/weeks/status/looks';
import { getFormattedDateWithFullDay, writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { useSkipping, useWeekChange, useWeekState } from '@/hooks/delivery';
import translate from '@/i18n';
import { STATES, type RequestState } from '@/state/contract';
import { isOpen, willBeSent, type WeekState } from '@/state/delivery/weekState';

interface Props {
  /**
   * The ISO day that names the week in the hooks, the request and the test ID, also after a move.
   */
  deliveryDate: string;
  /** Where the delivery was moved to. It is shown; requests go on naming `deliveryDate`. */
  newDate?: string;
  /**
   * How the request for this week stands. It goes to the loader around the row, and FETCHING holds
   * back further presses.
   */
  state?: RequestState;
}

export function FutureDeliveriesListItem({ deliveryDate, newDate, state }: Props) {
  const changeWeek = useSkipping();
  const weekState = useWeekState(deliveryDate);
  // Either 'skip', 'unskip' or nothing. The same value picks the button, its spoken label and the
  // request, so these cannot part ways.
  const offered = useWeekChange(deliveryDate);
  // An empty `newDate` falls back as well. Moved from 2024-05-06 to 2024-05-07, the row and the
  // button's label say May 7, while `change` still sends May 6.
  const shownDate = newDate || deliveryDate;

  const change = () => {
    // Checked at the moment of the press: a second one during the request would send the change
    // twice.
    if (offered && state !== STATES.FETCHING) changeWeek(offered, deliveryDate);
  };

  // The capital letter is needed, as JSX takes a lower-case name for a built-in element. With
  // nothing offered this is `SkipButton`, but the column that would hold it is not drawn.
  const WeekButton = offered === 'unskip' ? UnskipButton : SkipButton;
  return (
    <View testID={`future-delivery-${deliveryDate}`} style={tailwind('border-b-2 border-grey')}>
      <Loading status={state} classes="rounded-none">
        <View style={tailwind('flex-row items-center gap-1 px-4 py-3')}>
          <TitleText
            text={writeDate(
              readISODate(shownDate),
              translate('manageFutureDeliveriesScreen.dateFormat.listItem'),
            )}
            classes="text-lg text-teal"
            styles={DATE_COLUMN}
          />
          <View style={tailwind('flex-1')}>
            {weekState && (
              <BaseText
                text={wordOf(weekState)}
                numberOfLines={2}
                classes="text-center"
                styles={
                  isOpen(weekState) &&
                  !willBeSent(weekState) && { color: WEEK_LOOKS[weekState].color }
                }
              />
            )}
            {weekState && !offered && (
              <CannotBeModified deliveryDate={deliveryDate} classes="text-xs text-center" />
            )}
          </View>
          {offered && (
            <View style={BUTTON_COLUMN}>
              <WeekButton
                week={deliveryDate}
                isSmall
                isFullLength={false}
                classes="min-w-24 px-2"
                accessibilityLabel={`${translate(`buttons.${offered}`)} ${getFormattedDateWithFullDay(shownDate)}`}
                onPress={change}
              />
            </View>
          )}
        </View>
        <FilledAnew deliveryDate={deliveryDate} />
      </Loading>
      {/* Skip and Unskip take each other's place, and a week that comes back is filled anew. */}
      <ChangeShield subject={deliveryDate} state={offered === 'skip'} />
    </View>
  );
}

/**
 * This text key holds an object with both words, not a string. A closed week is worded like a
 * skipped one.
 */
function wordOf(state: WeekState): string {
  const { scheduled, skipped } = translate('manageFutureDeliveriesScreen.delivery');
  return weekWord(state, { scheduled, skipped, closed: skipped });
}

/** These grow with large texts, and the state between them takes the rest. */
const DATE_COLUMN = { minWidth: '27%', flexShrink: 0 } as const;
/**
 * With 27% for the date and 30% here, the state gets at most 43% of the row, less the gaps.
 * Without a button this column is gone and the state takes its room.
 */
const BUTTON_COLUMN = { minWidth: '30%', flexShrink: 0, alignItems: 'flex-end' } as const;
