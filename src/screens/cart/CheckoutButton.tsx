import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/kit/buttons/Button';
import { COLUMN } from '@/components/kit/layout/column';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { useSelectedDeliveryType } from '@/hooks/delivery';
import translate from '@/i18n';

interface Props {
  isDisabled?: boolean;
  onPress: () => void;
  testID?: string;
}

/** Floats over the bottom of the cart. */
export function CheckoutButton({ isDisabled = false, onPress, testID = '' }: Props) {
  const type = useSelectedDeliveryType() || 'weekly';
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      pointerEvents="box-none"
      style={[tailwind('absolute left-4 right-4'), { bottom: bottom + 16 }]}
    >
      {/* A disabled button is translucent: the white beneath it keeps the page from showing through. */}
      <View style={[COLUMN, tailwind('bg-white rounded-full'), SHADOWS.raised]}>
        <Button testID={testID} isDisabled={isDisabled} onPress={onPress}>
          {translate(`cartScreen.cart.checkoutBtn.${type}`)}
        </Button>
      </View>
    </View>
  );
}
