/*
 * Lets the customer pick a delivery date from those offered for a postal code, and reports it to
 * whoever opened the modal. A press in `DeliveryCalendar` only changes local state; the shown date
 * is worked out from that press and the offered dates at each render. "Select" passes it on
 * through `updateDeliveryInfo` and closes, whereas the close button and the dialog's own closing
 * leave the opener untouched.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DeliveryCalendar } from './DeliveryCalendar';
import { DatesFailure } from '@/components/address/date/DatesFailure';
import { useOfferedDates } from '@/components/address/date/useOfferedDates';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { CloseButton } from '@/components/kit/buttons/CloseButton';
import { COLUMN } from '@/components/kit/layout/column';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { NewsText } from '@/components/kit/notices/News';
import { useDialog } from '@/components/kit/overlays/useDialog';
import { getColor, tailwind } from '@/components/kit/style';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { firstDateOf, weekdayOf } from '@/state/upsell/firstDate';

/** Chooses the date of a delivery. Whoever opened it hears of nothing but "Select". */
export function CalendarOverlayModal() {
  const close = useCloseScreen();
  const insets = useSafeAreaInsets();
  // The default covers a route opened without parameters; the callback is optional for the same
  // reason.
  const { params = {} } = useRoute<RouteProp<RootParams, 'CalendarOverlayModal'>>();
  const { postalCode, currentlySelectedDate, updateDeliveryInfo } = params;
  const { cycles: availableDates, isLoading, hasFailed, reload } = useOfferedDates(postalCode);
  const [pressed, setPressed] = useState(currentlySelectedDate);
  // Derived and not stored, so the chosen date is worked out again when a new list of dates
  // arrives while the modal is open.
  const { date } = firstDateOf({ pressed }, { cycles: availableDates });
  // Governs two things: "Select" is disabled without dates, and the loading row appears only then,
  // so a reload with dates on hand shows no spinner.
  const isEmpty = availableDates.length === 0;

  // The opener gets the date and its weekday together, before the modal closes. For 2024-06-05 the
  // field can thus read "Wednesday (Jun 5)". Without a date the modal just closes.
  const select = () => {
    if (date) updateDeliveryInfo?.({ date, day: weekdayOf(date) });
    close();
  };
  // Spread first on the white panel, so the label and style written after it take precedence over
  // any it brings.
  const dialog = useDialog({ isModal: true, close });

  return (
    <View style={[DIMMED, { paddingTop: insets.top + 24 }]}>
      <View
        {...dialog}
        aria-label={translate('deliveryAddress.placeholders.deliveryDate')}
        style={[
          COLUMN,
          tailwind('flex-1 px-4 pt-8 bg-white rounded-t-xl'),
          { paddingBottom: insets.bottom + 16, outlineWidth: 0 },
        ]}
      >
        <CloseButton testID="close-calendar" hitSlop={CLOSE_SLOP} onPress={close} />
        {isEmpty && isLoading && (
          // Beside the close button: the days keep their place when they come.
          <View style={tailwind('absolute top-3 left-4 right-16 flex-row items-center gap-3')}>
            <ActivityIndicator aria-hidden color={getColor('teal')} />
            <NewsText
              text={translate('deliveryAddress.dates.loading')}
              classes="text-sm"
              numberOfLines={0}
            />
          </View>
        )}
        {hasFailed && <DatesFailure onRetry={reload} />}
        <ScrollView style={tailwind('flex-1 mb-3')}>
          <DeliveryCalendar
            offered={availableDates.map(({ delivery_date }) => delivery_date)}
            chosen={date}
            onChoose={setPressed}
          />
        </ScrollView>
        <ButtonWithLogAnalyticsOnPress
          testID="delivery_day_update"
          isFullLength
          haveShadow
          isDisabled={isEmpty}
          onPress={select}
        >
          {translate('buttons.select')}
        </ButtonWithLogAnalyticsOnPress>
      </View>
    </View>
  );
}

const DIMMED = { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' };
/**
 * Widens the touch area of the close button, furthest upwards, where the panel leaves free space.
 */
const CLOSE_SLOP = { top: 40, right: 20, bottom: 20, left: 20 };
