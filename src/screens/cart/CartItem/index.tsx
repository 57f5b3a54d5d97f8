/*
 * Draws one cart line in two halves: a pressable upper one with picture, name, servings and price,
 * and a lower one with the remove button and the counter. What the line can do comes from
 * `useLineControls`, and texts, price and counter all read its `quantity`, so they change
 * together. Whether the week is open and the product available then decides which controls are
 * offered. `Loading` covers only the upper half, so the lower one has its own conditions for being
 * disabled.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';

import { Counter } from '@/components/cart/Counter';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButton } from '@/components/kit/buttons/PressableButton';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { Loading } from '@/components/kit/overlays/Loading';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { FrozenPill } from '@/components/products/card/FrozenPill';
import { DishPicture } from '@/components/products/picture/DishPicture';
import { ProductTitleText } from '@/components/products/rows/ProductCardTitleRow';
import { useSelectedDeliveryDate, useWeekState } from '@/hooks/delivery';
import translate from '@/i18n';
import { genV3ImageSrc } from '@/services/images';
import type { CartItemModel } from '@/state/cart/types';
import { isOpen } from '@/state/delivery/weekState';
import { getProductPurchaseLimitAttribute } from '@/state/products/productRules';
import { LinePrice } from './LinePrice';
import { servingText } from './servingText';
import { useLineControls } from './useLineControls';

interface Props {
  item: CartItemModel;
  /** Its place in its list. */
  index?: number;
}

/**
 * Used for Android's touch feedback only; the other platform ignores it.
 */
const RIPPLE = { color: 'rgba(0, 0, 0, 0.1)' };
/**
 * The touch area reaches 15 beyond the counter's buttons on each side, as they are drawn small.
 */
const COUNTER_SLOP = { top: 15, right: 15, bottom: 15, left: 15 };

/** One line of the cart. Its upper half opens the product; a thumb that misses the counter opens nothing. */
export function CartItem({ item, index = 0 }: Props) {
  const { product } = item;
  const line = useLineControls(item);
  // The week is that of the selected delivery date, not one stored in the item. Once it is closed,
  // the remove button goes and the counter is disabled.
  const isWeekOpen = isOpen(useWeekState(useSelectedDeliveryDate()));
  // Only an explicit false counts as sold out; a line without the field is treated as available. A
  // sold-out line shows a notice instead of its price and its counter is disabled, yet it can
  // still be removed while the week is open.
  const isSoldOut = item.is_available === false;
  // A product without images leaves this undefined, and `DishPicture` then gets an empty address.
  const picture = product.product_detail_info?.images?.[0];
  // With 4 servings to a package and a quantity of 2 this gives 8 servings. At quantity 0 it is
  // undefined and the row is left out.
  const servings = servingText(product, line.quantity);
  // For the third line, `idOf('counter')` gives 'cart-item__counter-2'. Lines drawn without an
  // `index` share the number 0, so a list has to pass it to keep the identifiers apart.
  const idOf = (part: string) => `cart-item__${part}-${index}`;
  // The counter and the remove button stand outside the pressable half, so pressing them does not
  // open the product. In a closed week an empty view takes the button's place, because the row
  // spreads its children and the counter would otherwise move to the left. The last line's remove
  // button and the last unit's counter only look disabled: both still take presses, and what
  // happens then is up to `line.remove` and `line.decrement`.
  return (
    <View style={tailwind('border-t border-grey')}>
      <Loading isLoading={line.isBusy}>
        <PressableDebounce
          role="link"
          testID={idOf('product-card')}
          android_ripple={RIPPLE}
          onPress={line.openProduct}
          style={tailwind('flex-row gap-3 pt-4 pb-2')}
        >
          <DishPicture
            address={picture ? genV3ImageSrc(picture, 'webp-x2s') : ''}
            classes={`w-15 h-15 rounded-md overflow-hidden ${isSoldOut ? 'opacity-50' : ''}`}
            signSize={20}
          />
          <View style={tailwind('flex-1 items-start gap-0.5')}>
            {product.is_frozen && <FrozenPill testID={idOf('frozen-pill')} />}
            <ProductTitleText
              testID={idOf('title-text')}
              text={product.name}
              classes="text-sm"
              numberOfLines={3}
            />
            {servings && (
              <BaseText testID={idOf('serving-text')} text={servings} classes="text-grey-dark" />
            )}
            {line.proteinName && (
              <BaseText
                testID={idOf('protein-text')}
                text={line.proteinName}
                classes="text-grey-dark"
              />
            )}
            {isSoldOut ? (
              <BaseText
                testID={idOf('out-of-stock-text')}
                text={translate('cartScreen.cart.outofStock')}
                classes="text-sm font-bold text-red-500"
              />
            ) : (
              <View testID={idOf('price-text')} style={tailwind('w-full')}>
                <LinePrice item={item} quantity={line.quantity} />
              </View>
            )}
          </View>
        </PressableDebounce>
      </Loading>
      <View style={tailwind('flex-row items-center justify-between pb-2')}>
        {isWeekOpen ? (
          <PressableButton
            testID={idOf('remove-button')}
            accessibilityLabel={translate('cartScreen.removeLine', { name: product.name ?? '' })}
            classes={`w-15 h-11 items-center justify-center ${line.isLastLine ? 'opacity-60' : ''}`}
            hitSlop={NO_SLOP}
            onPress={line.remove}
          >
            <Trash size={20} color={getColor(line.isLastLine ? 'grey-dark' : 'teal')} />
          </PressableButton>
        ) : (
          <View />
        )}
        <View style={tailwind('w-1/2')}>
          <Counter
            testID={idOf('counter')}
            itemName={product.name}
            itemQuantity={line.quantity}
            quantiyLimit={getProductPurchaseLimitAttribute({ ...product, product })}
            isDisabled={!line.isCartReady || !isWeekOpen || isSoldOut}
            appearDisabled={line.isLastUnit}
            hitSlop={COUNTER_SLOP}
            buttonClasses="h-8"
            onPressAdd={line.increment}
            onPressMinus={line.decrement}
          />
        </View>
      </View>
    </View>
  );
}
