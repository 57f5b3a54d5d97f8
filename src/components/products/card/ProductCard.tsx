import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { styleOf, tailwind } from '@/components/kit/style';
import { goToProductDetailScreen } from '@/navigation/navigationRef';
import type { ProductDetailParams } from '@/navigation/routes';
import type { OverlayProps } from '../picture/AddedToCartImageOverlay';
import { ProductCardImage } from '../picture/ProductCardImage';
import { FrozenPill } from './FrozenPill';
import { ProductCardDetails } from './ProductCardDetails';
import { SizeContext, type CardSize } from './sizes';
import type { CardProduct } from './types';

export interface ProductCardProps extends Omit<
  OverlayProps,
  'product' | 'image' | 'pill' | 'containerStyles'
> {
  product?: CardProduct;
  /** A path or an address. */
  image?: string | null;
  /** The rows under the picture, or beside it. */
  children?: ReactNode;
  /** Controls of its own, below the rows: a screen reader could not reach them inside the link. */
  footer?: ReactNode;
  /** Runs after the product's page was opened; a category's tile opens nothing by itself. */
  onPress?: () => void;
  /** Off: the card takes no presses at all. */
  isLinkedToPDP?: boolean;
  /** These three say what the product's page shows. */
  showPDPAddToCartButton?: boolean;
  showCartButton?: boolean;
  isPriceHidden?: boolean;
  /** XS: the picture above the rows. */
  isStacked?: boolean;
  /** XS: the last of its row. */
  isLastItem?: boolean;
  marginBottom?: number;
  /** LG: laid over the style of its box. */
  cardStyles?: StyleProp<ViewStyle>;
  testID?: string;
}

const NO_PRODUCT: CardProduct = {};

const BOXES: Record<CardSize, ViewStyle> = {
  XS: { width: 280, minHeight: 150, ...tailwind('m-1') },
  SM: tailwind('flex-1'),
  // A carousel's cells are equally high rows, and each card fills its own.
  MD: { width: 240 },
  LG: tailwind('w-full self-center mb-4'),
  CATEGORY: { width: '94%', marginHorizontal: '3%', flexGrow: 1 },
};
const STACKED_BOX = { width: 250, minHeight: 200, ...tailwind('m-1') };

/** The frame of every card: its picture, its rows, and the way to the product's page. */
export function ProductCard(props: ProductCardProps) {
  const { size = 'MD', product = NO_PRODUCT, isLinkedToPDP = true, marginBottom = 0 } = props;
  const isStacked = size === 'XS' && props.isStacked;
  const isBeside = size === 'XS' && !isStacked;
  const bodyStyle = tailwind(isBeside ? 'flex-grow flex-row' : 'flex-grow');
  const body = (
    <>
      <ProductCardImage
        product={product}
        image={props.image}
        isStacked={isStacked}
        pill={
          product.isFrozen && (
            <FrozenPill testID="product-card__frozen-pill" pillClasses="absolute top-2 left-2" />
          )
        }
        deliveryDate={props.deliveryDate}
        currentCartItem={props.currentCartItem}
        showAddedToCartOverlay={props.showAddedToCartOverlay}
        hasVariants={props.hasVariants}
        areAnyProductVariantsInCart={props.areAnyProductVariantsInCart}
        proteinImageForOverlay={props.proteinImageForOverlay}
        superTag={props.superTag}
        isPDP={props.isPDP}
      />
      <ProductCardDetails isStacked={isStacked}>{props.children}</ProductCardDetails>
    </>
  );
  const press = () => {
    if (size !== 'CATEGORY') goToProductDetailScreen(productPageOf(props));
    props.onPress?.();
  };

  return (
    <SizeContext value={size}>
      <View
        testID={props.testID}
        style={styleOf(`bg-white rounded-lg ${isStacked ? '' : 'shadow-sm'}`, [
          isStacked ? STACKED_BOX : BOXES[size],
          size === 'XS' && props.isLastItem && tailwind('mr-4'),
          marginBottom > 0 && { marginBottom },
          size === 'LG' && props.cardStyles,
        ])}
      >
        {isLinkedToPDP ? (
          <PressableDebounce role="link" opacity={0.85} onPress={press} style={bodyStyle}>
            {body}
          </PressableDebounce>
        ) : (
          <View style={bodyStyle}>{body}</View>
        )}
        {FOOTERS[size] !== undefined && <View style={FOOTERS[size]}>{props.footer}</View>}
      </View>
    </SizeContext>
  );
}

const FOOTERS: Partial<Record<CardSize, ViewStyle>> = {
  SM: tailwind('px-2.5 pb-2.5'),
  MD: tailwind('px-3 pb-3 pt-1'),
  LG: tailwind('px-4 pb-4'),
};

const productPageOf = ({
  product = NO_PRODUCT,
  deliveryDate = '',
  proteinImageForOverlay,
  showPDPAddToCartButton = true,
  showCartButton = true,
  isPriceHidden = false,
}: ProductCardProps): ProductDetailParams => ({
  productName: product.name,
  productSKU: product.sku || product.id,
  productType: product.legacyType,
  deliveryDate,
  // Not always the selected week: a guest browses four weeks and selects none.
  productDeliveryDate: product.deliveryDate || deliveryDate,
  proteinImageForOverlay,
  showAddToCartButton: showPDPAddToCartButton,
  showCartButton,
  isPriceHidden,
});
