/*
 * Draws grey shapes in the layout of the wallet and card options while the step does not yet know
 * which way to pay it will offer. Two framed panels share one style and the same heading row, and
 * differ in the number of badges and in what stands below.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';

interface Props {
  classes?: string;
}

const PANEL = 'p-3 gap-3 border border-gray-300 rounded-md';

/** In the place of the ways to pay. */
export function PaymentOptionsSkeleton({ classes = '' }: Props) {
  // Enlarged text makes the real content taller, so the block grows from 56 to 64.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <Busy testID="payment-options-skeleton" style={tailwind(`gap-3 ${classes}`)}>
      <BoxSkeleton width="75%" height={32} />
      <View style={tailwind(PANEL)}>
        <OptionRow badges={1} />
        <BoxSkeleton height={hasActiveZoomText ? 64 : 56} />
      </View>
      <View style={tailwind(PANEL)}>
        <OptionRow badges={3} />
        <BoxSkeleton width={32} height={32} borderRadius={16} />
      </View>
    </Busy>
  );
}

/**
 * The badges never change places, so their index will do as key. `ml-auto` pushes the circle to
 * the far end of the row.
 */
const OptionRow = ({ badges }: { badges: number }) => (
  <View style={tailwind('flex-row items-center gap-1')}>
    <BoxSkeleton width={96} height={24} classes="flex-shrink" />
    {Array.from({ length: badges }, (_, place) => (
      <BoxSkeleton key={place} width={32} height={24} borderRadius={4} />
    ))}
    <BoxSkeleton width={24} height={24} borderRadius={12} classes="ml-auto" />
  </View>
);
