import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/kit/buttons/Button';
import { COLUMN } from '@/components/kit/layout/column';
import { getColor, SHADOWS, tailwind } from '@/components/kit/style';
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
      style={[tailwind('absolute left-0 right-0 px-4 pt-8 pb-4'), { bottom }]}
    >
      <LinearGradient
        colors={FADE}
        locations={FADE_STOPS}
        style={[tailwind('absolute inset-0'), UNTOUCHABLE]}
      />
      {/* A disabled button is translucent: the white beneath it keeps the page from showing through. */}
      <View style={[COLUMN, tailwind('bg-white rounded-full'), SHADOWS.raised]}>
        <Button testID={testID} isDisabled={isDisabled} onPress={onPress}>
          {translate(`cartScreen.cart.checkoutBtn.${type}`)}
        </Button>
      </View>
    </View>
  );
}

const PAGE = getColor('grey-light');
/** On phones, a gradient that began with "transparent" would pass through grey. */
const FADE = [`${PAGE}00`, PAGE] as const;
/** Solid from just below the button's upper edge. */
const FADE_STOPS = [0, 0.4] as const;
const UNTOUCHABLE = { pointerEvents: 'none' } as const;
