import { View } from 'react-native';

import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { FilledAnew } from '@/components/weeks/FilledAnew';
import { DeliveryCarousel } from '@/components/weeks/orders/DeliveryCarousel';
import { useIsWeekFetching, useIsWeekSkipped } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { selectIsOrderBehind } from '@/state/delivery/weekState';
import { sortItems } from '@/utilities/sortItems';
import { DeliveryCarouselSkeleton } from '../placeholders/DeliveryCarouselSkeleton';
import { RowDiscount } from './RowDiscount';
import { RowHeading } from './RowHeading';
import type { DeliveryRow } from './rows';
import { SkippedWeekPreview } from './SkippedWeekPreview';
import { useAppReady } from './useAppReady';

interface Props extends DeliveryRow {
  index: number;
  /** Its order is being read again, because it may have changed. */
  isOutdated: boolean;
  areOffersKnown: boolean;
  openDiscountBottomSheet: (date: string) => void;
}

/** One delivery: its date and status, its discount and its dishes. */
export function HomeDeliveryRow({
  order,
  entry,
  boxIndex,
  index,
  isOutdated,
  areOffersKnown,
  openDiscountBottomSheet,
}: Props) {
  const date = order.delivery_date;
  // The first row's dishes are what the customer came for: they wait for no free moment.
  const isReady = useAppReady({ waitForInteractions: index > 0, timeout: 2_000 });
  const isBehind = useAppSelector((state) => selectIsOrderBehind(state, order));
  const isBusy = useIsWeekFetching(date) || isOutdated || isBehind;
  const isSkipped = useIsWeekSkipped(date);
  const lines = sortItems({
    products: order.line_items,
    typeProperty: 'type',
    nameProperty: 'name',
  });

  return (
    <View testID={`home-delivery-${date}`} style={tailwind('gap-3 px-4 pt-4 bg-white')}>
      <View>
        <RowHeading entry={entry} boxIndex={boxIndex} index={index} isBusy={isBusy} />
        <FilledAnew deliveryDate={date} classes="mt-3 rounded-md" />
      </View>
      <RowDiscount
        date={date}
        areOffersKnown={areOffersKnown}
        isBusy={isBusy}
        openDiscountBottomSheet={openDiscountBottomSheet}
      />
      <View>
        {isSkipped ? (
          <SkippedWeekPreview date={date} ownLines={lines} />
        ) : isBusy || (!isReady && lines.length > 0) ? (
          <DeliveryCarouselSkeleton />
        ) : (
          <DeliveryCarousel data={lines} deliveryDate={date} />
        )}
      </View>
      {/* What a week that comes back has to tell pushes away what was pressed. */}
      <ChangeShield subject={date} state={isSkipped} />
    </View>
  );
}
