import { View } from 'react-native';

import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { useShowDiscountBanner } from '@/components/weeks/discount/useShowDiscountBanner';
import { useAppSelector } from '@/hooks/store';
import { KeptRoom } from '../placeholders/KeptRoom';

interface Props {
  date: string;
  areOffersKnown: boolean;
  isBusy: boolean;
  openDiscountBottomSheet: (date: string) => void;
}

export function RowDiscount({ date, areOffersKnown, isBusy, openDiscountBottomSheet }: Props) {
  const hasDiscount = useShowDiscountBanner(date);
  const hadDiscount = useAppSelector(
    (state) => !!state.deliveryReducer.homeBanners?.discountedDates.includes(date),
  );
  if (hasDiscount) {
    return (
      <View>
        <DiscountBanner
          deliveryDate={date}
          classes="rounded-md"
          openDiscountBottomSheet={isBusy ? undefined : openDiscountBottomSheet}
        />
        {isBusy && <BusyOverlay indicatorSize="small" />}
      </View>
    );
  }
  if (areOffersKnown || !hadDiscount) return null;
  return (
    <KeptRoom>
      <DiscountBanner deliveryDate={date} testID="" />
    </KeptRoom>
  );
}
