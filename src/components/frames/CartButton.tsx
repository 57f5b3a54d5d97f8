import { useNavigation, type NavigationProp } from '@react-navigation/native';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';

import { useCartCount } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { doesCartHaveOutofStockProduct } from '@/state/cart/cartFunctions';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { getColor, styleOf } from '@/components/kit/style';

interface Props {
  /** The product from whose page the cart is opened. */
  sourceSKU?: string;
  isWide?: boolean;
  /** Classes of the pill. */
  buttonStyles?: string;
}

/** The way to the cart of the selected delivery date, with the number of its items. */
export function CartButton({ sourceSKU, ...look }: Props) {
  return <CartPill {...look} {...useWayToCart(sourceSKU)} />;
}

/** What a cart button shows, and where it leads: without a subscription, to the plans. */
export function useWayToCart(sourceSKU = '') {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const deliveryDate = useSelectedDeliveryDate();
  const count = useCartCount();
  const hasOutOfStock = useAppSelector(({ cartReducer, deliveryReducer }) =>
    doesCartHaveOutofStockProduct(cartReducer[deliveryDate]?.cart, deliveryReducer.deliveryType),
  );
  const hasSubscription = useHasActiveSubscription();
  // A customer who has just signed in may well have one: the cart waits for the record that tells.
  const isRecordMissing = useAppSelector(isPlanUnknown);
  const onPress = () => {
    if (hasSubscription || isRecordMissing) navigation.navigate('Cart', { sourceSKU });
    else navigation.navigate('Upsell');
  };
  return { count, hasOutOfStock, onPress };
}

export function cartLabel(count: number, hasOutOfStock: boolean): string {
  const label = translate('accessibility.cart', { count });
  return hasOutOfStock ? `${label}. ${translate('accessibility.cartNeedsAttention')}` : label;
}

interface PillProps extends Omit<Props, 'sourceSKU'> {
  count: number;
  hasOutOfStock: boolean;
  onPress: () => void;
}

/** What the cart button looks like. */
export function CartPill({
  count,
  hasOutOfStock,
  onPress,
  isWide = false,
  buttonStyles = '',
}: PillProps) {
  return (
    <PressableDebounce
      testID="cart-button"
      aria-label={cartLabel(count, hasOutOfStock)}
      onPress={onPress}
      style={styleOf(
        `flex-row items-center h-10 px-3 rounded-full shadow-lg ` +
          `${isWide ? 'w-24 justify-evenly' : 'w-16 justify-between'} ` +
          `${hasOutOfStock ? 'bg-orange-medium' : 'bg-white'} ${buttonStyles}`,
      )}
    >
      <ShoppingBag size={20} color={getColor(hasOutOfStock ? 'white' : 'teal')} />
      <BaseText
        testID="cart-button__quantity"
        text={count}
        numberOfLines={1}
        classes={hasOutOfStock ? 'text-white' : ''}
      />
    </PressableDebounce>
  );
}
