import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { useHasActiveSubscription, useUserAnonymous } from '@/hooks/user';
import type { AddableProduct, ControlLook } from './addControl/types';
import { AddToCartButtonV2, type AddToCartButtonV2Props } from './AddToCartButtonV2';

/** The room above the control is the row's, so that a spinner covers the button and no more. */
const SIZES = {
  XS: { row: '', button: '' },
  SM: { row: 'pt-2', button: 'h-6' },
  MD: { row: 'pt-1', button: 'h-8' },
  LG: { row: 'pt-3', button: 'h-10' },
  CATEGORY: { row: '', button: '' },
} as const;

type Props<Product extends AddableProduct> = Omit<
  AddToCartButtonV2Props<Product>,
  keyof ControlLook
> & {
  size: keyof typeof SIZES;
  showPDPAddToCartButton?: boolean;
  isWeekSkipped?: boolean;
};

/** The foot of a product card. Subscribers shop with it; guests see it and are asked to sign up. */
export function ProductCardAddToCartButtonRow<Product extends AddableProduct>({
  size,
  showPDPAddToCartButton = true,
  isWeekSkipped = false,
  ...control
}: Props<Product>) {
  const hasSubscription = useHasActiveSubscription();
  const isAnonymous = useUserAnonymous();
  if (!isAnonymous && !(hasSubscription && showPDPAddToCartButton && !isWeekSkipped)) return null;
  return (
    <View style={tailwind(`w-full mt-auto ${SIZES[size].row}`)}>
      <AddToCartButtonV2
        {...control}
        buttonClasses={SIZES[size].button}
        testID={`add-to-cart-button-${control.product.sku ?? ''}`}
      />
    </View>
  );
}
