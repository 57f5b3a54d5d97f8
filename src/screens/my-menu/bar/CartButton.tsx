/*
 * Draws the cart button from what `useWayToCart` reports. The flag `hasOutOfStock` changes the
 * spoken label, the background and the colour of the bag together.
 */
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';

import { cartLabel, useWayToCart } from '@/components/frames/CartButton';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { getColor, tailwind } from '@/components/kit/style';
import { CountBadge } from './CountBadge';

/** The header's way to the cart, in the look of the bar. */
export function CartButton() {
  // The count goes to the badge unchecked, so a 0 is drawn too, unlike on the filter button.
  const { count, hasOutOfStock, onPress } = useWayToCart();
  return (
    <PressableDebounce
      testID="cart-button"
      aria-label={cartLabel(count, hasOutOfStock)}
      onPress={onPress}
      style={tailwind(
        `items-center justify-center w-12 h-12 rounded-full ${hasOutOfStock ? 'bg-orange-medium' : ''}`,
      )}
    >
      <ShoppingBag size={28} color={getColor(hasOutOfStock ? 'white' : 'teal')} />
      <CountBadge count={count} />
    </PressableDebounce>
  );
}
