/*
 * Places the discount banner of one delivery date, and closes it to presses while the row is busy.
 */
import { View } from 'react-native';

import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { DiscountPlace } from '@/components/weeks/discount/DiscountPlace';

interface Props {
  date: string;
  areOffersKnown: boolean;
  isBusy: boolean;
  openDiscountBottomSheet: (date: string) => void;
}

/**
 * Being busy does two things: the banner loses its handler for opening the sheet, and an overlay
 * with a small indicator lies over it.
 */
export function RowDiscount({ date, areOffersKnown, isBusy, openDiscountBottomSheet }: Props) {
  return (
    <DiscountPlace deliveryDate={date} areOffersKnown={areOffersKnown}>
      <View>
        <DiscountBanner
          deliveryDate={date}
          classes="rounded-md"
          openDiscountBottomSheet={isBusy ? undefined : openDiscountBottomSheet}
        />
        {isBusy && <BusyOverlay indicatorSize="small" />}
      </View>
    </DiscountPlace>
  );
}
