/*
 * Draws the top of a delivery row: the date card, the status text and, where the state of the week
 * offers something to do, a pill for it. The state is looked up once and yields the offer, whose
 * action name picks the handler from the row's actions. The pill and the date card share that
 * handler, except for a skipped week, where the card goes shopping instead. Narrow windows and
 * enlarged text put the pill below the date.
 */
import { useContext } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
import { DateCard } from '@/components/weeks/carousel/DateCard';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { NOTICE_COLORS } from '@/components/weeks/colors';
import { DateSection } from '@/components/weeks/header/DateSection';
import { getFormattedDayAndDate } from '@/formatting/cutoffs';
import { useDeliveryDetails, useIsWeekSkipped, useWeekState } from '@/hooks/delivery';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import { isOutage } from '@/state/delivery/carousel/notices';
import { deliveryStatusActions, statusColor } from './deliveryStatusActions';
import type { DeliveryRow } from './rows';
import { StatusPill } from './StatusPill';
import { useRowActions } from './useRowActions';

/**
 * The order itself is left out: the heading works from the calendar entry and the box index.
 */
interface Props extends Omit<DeliveryRow, 'order'> {
  index: number;
  isBusy: boolean;
}

/** Below it the cut-off has no room between the date and the pill. */
const NARROWEST_LINE = 360;

const COMPACT_DATE = {
  deliveryMonthFontSize: 12,
  deliveryMonthLineHeight: 16,
  deliveryDayFontSize: 21,
  deliveryDayLineHeight: 25,
};

/** The date of a delivery, how it stands, and what can be done about it. */
export function RowHeading({ entry, boxIndex, index, isBusy }: Props) {
  // Both dates are needed when a delivery has moved: the original one is the key for state,
  // details and actions, and the new one is what the customer reads.
  const { deliveryDate: date, newDate } = entry;
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // A window 359 wide is stacked and one 360 wide is not, unless the text is enlarged.
  const isStacked = useWindowDimensions().width < NARROWEST_LINE || hasActiveZoomText;
  const { cartCutoffDate, userFriendlyCutoff } = useDeliveryDetails({ selectedDate: date });
  const day = useFriendlyDate(newDate ?? date);
  const { actions, isAskingForNotices } = useRowActions(date, boxIndex);

  const state = useWeekState(date);
  const isSkipped = useIsWeekSkipped(date);
  // May be missing. A week with a state but no offer then shows the notice that it cannot be
  // modified, and no pill.
  const offer = deliveryStatusActions(state);
  // Undefined without an offer, which leaves the date card without a handler unless the week is
  // skipped.
  const act = offer && actions[offer.action];

  // The pill is also busy while the row's actions are asking about notices, even if the order
  // itself is at rest.
  return (
    <View style={tailwind(isStacked ? 'gap-3' : 'flex-row items-center gap-2')}>
      <View style={tailwind(`flex-row items-center gap-3 ${isStacked ? '' : 'flex-1'}`)}>
        <DateCard
          {...COMPACT_DATE}
          testID={`my-menu-date-select-card-${index}`}
          week={entry}
          deliveryDate={date}
          newDate={newDate}
          notification={entry}
          alertIcon={entry.dateIcon?.url}
          alertDate={entry.startDate}
          dateTitle={entry.dateTitle}
          isSelected
          showDateStatus={false}
          boldDay={!isSkipped}
          width={hasActiveZoomText ? 80 : 72}
          height={63}
          backgroundColor={isSkipped ? '#FFECF1' : '#FAFAFA'}
          borderColor={isOutage(entry) ? NOTICE_COLORS.ink : undefined}
          crossOutWidth={20}
          crossOutColor={isOutage(entry) ? '#FBB664' : getColor('red')}
          onPress={isSkipped ? actions.shop : act}
        />
        <View style={tailwind('flex-1')}>
          <DateSection
            date={newDate ?? date}
            state={state}
            cutoffDate={
              cartCutoffDate ? getFormattedDayAndDate(cartCutoffDate) : userFriendlyCutoff
            }
            textColor={getColor('black')}
            isHomeScreen
            isStatusTextStacked
            upperCaseStatusText={false}
            statusStyles={state && { fontSize: 16, lineHeight: 22, color: statusColor(state) }}
          />
          {state && !offer && <CannotBeModified deliveryDate={date} classes="text-xs" />}
        </View>
      </View>
      {offer && (
        <StatusPill
          offer={offer}
          day={day}
          isBusy={isBusy || isAskingForNotices}
          onPress={actions[offer.action]}
          // Wide enough for "Commander", which must not break.
          classes={isStacked ? '' : 'min-w-26 max-w-32'}
        />
      )}
    </View>
  );
}
