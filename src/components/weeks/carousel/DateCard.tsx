import { memo } from 'react';
import { View, type DimensionValue } from 'react-native';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { tailwind } from '@/components/kit/style';
import { useIsCartFetchingByDate } from '@/hooks/delivery/carts';
import { useMyMenuNavigation } from '@/hooks/navigation';
import type { DeliveryNotice } from '@/services/content';
import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isOutage } from '@/state/delivery/carousel/notices';
import { NOTICE_COLORS } from '../colors';
import { NoticeIcon } from '../NoticeIcon';
import { DateCardCrossout } from './DateCardCrossout';
import { DateCardStatus } from './DateCardStatus';
import type { DateLook } from './DateCardWrapper';
import { useDeliveryStatus } from './useDeliveryStatus';

interface Props extends DateLook {
  week?: Partial<CarouselWeek>;
  deliveryDate?: string;
  /** Where the delivery was moved to: shown in place of `deliveryDate`. */
  newDate?: string;
  index?: number;
  onPress?: (index: number, deliveryDate: string) => void;
  /** The week that the screen shows: its card is busy while its cart is read. */
  selectedDate?: string;
  showLoader?: boolean;
  /** The picture, the first day and the word of the week's notice. */
  alertIcon?: string | null;
  alertDate?: string | null;
  dateTitle?: string | null;
  /** With it, an outage colours the whole card. */
  notification?: DeliveryNotice | null;
  borderColor?: string;
  backgroundColor?: string;
  width?: DimensionValue;
  /** At least: the card grows with large texts. */
  height?: DimensionValue;
  crossOutWidth?: number;
  crossOutColor?: string;
  lineHeightStatus?: number;
  testID?: string;
}

/** One week, in the carousel or by itself. */
export const DateCard = memo(function DateCard({
  week,
  deliveryDate = '',
  newDate = '',
  index = 0,
  onPress,
  selectedDate = '',
  showLoader = false,
  alertIcon,
  alertDate,
  dateTitle,
  notification,
  borderColor = '',
  backgroundColor = '#F9F8F7',
  width = 110,
  height = 85,
  crossOutWidth = 30,
  crossOutColor = '#B7B7B7',
  testID,
  ...look
}: Props) {
  const openInMyMenu = useMyMenuNavigation();
  const flags = useDeliveryStatus(week);
  const isShownWeek = selectedDate !== '' && week?.deliveryDate === selectedDate;
  const isCartFetching = useIsCartFetchingByDate(isShownWeek ? selectedDate : '');

  const beginsNotice = deliveryDate !== '' && deliveryDate === alertDate;
  const showAlert = !!alertIcon || beginsNotice || newDate !== '';
  const showDateTitle = (!flags.isSkipped && !!dateTitle && beginsNotice) || newDate !== '';
  const isTinted = isOutage(notification) || (showAlert && look.isSelected);
  const isChoice = look.showDateStatus !== false && !flags.showFutureDelivery;

  return (
    <TouchableDebounce
      testID={testID}
      role={isChoice ? 'tab' : 'button'}
      aria-selected={isChoice ? !!look.isSelected : undefined}
      // Somebody who has looked at another week may come back at once.
      debounceTime={isChoice ? 0 : undefined}
      onPress={() =>
        flags.showFutureDelivery
          ? openInMyMenu('ManageFutureDeliveries')
          : onPress?.(index, deliveryDate)
      }
      classes="items-center justify-center px-1 border-2"
      style={{
        width,
        minHeight: height,
        borderRadius: 5,
        borderColor:
          look.isSelected && showDateTitle ? NOTICE_COLORS.ink : borderColor || 'transparent',
        backgroundColor: isTinted ? NOTICE_COLORS.ground : backgroundColor,
      }}
    >
      <DateCardStatus
        {...look}
        flags={flags}
        deliveryDate={deliveryDate}
        newDate={newDate}
        dateTitle={dateTitle}
        showDateTitle={showDateTitle}
        isOutage={isOutage(notification)}
      />
      {flags.isSkipped && <DateCardCrossout width={crossOutWidth} color={crossOutColor} />}
      {showAlert && (
        // On the compact card it stands on the corner, clear of the weekday.
        <View
          style={tailwind(
            look.showDateStatus === false ? 'absolute -top-2 -left-2' : 'absolute top-0.5 left-0.5',
          )}
        >
          <NoticeIcon url={alertIcon} size={16} />
        </View>
      )}
      {isShownWeek && (showLoader || isCartFetching) && <BusyOverlay classes="rounded-sm" />}
    </TouchableDebounce>
  );
});
