/*
 * Stands in for ExistingCard while the card is being read, with a row for the heading and its
 * link, then two lines for the label and the number.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

/** The placeholder for the card on file. */
export function PaymentInfoSkeleton({ classes = '' }: { classes?: string }) {
  // With zoomed text the heading's box grows from 40 to 64 points, as the real heading gets extra
  // padding then.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <Busy testID="payment-info-skeleton" style={tailwind(`gap-2 ${classes}`)}>
      <View style={tailwind('flex-row items-center justify-between')}>
        <BoxSkeleton width="75%" height={hasActiveZoomText ? 64 : 40} />
        <BoxSkeleton width={64} height={24} />
      </View>
      <BoxSkeleton width="50%" height={24} />
      <BoxSkeleton width="75%" height={24} />
    </Busy>
  );
}
