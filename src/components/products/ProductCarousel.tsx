/*
 * Feeds a horizontal list with MD cards and gives each the same week, origin and page settings.
 * The category code reaches the cards as their subCategoryCode, and the sku makes each testID
 * distinct. Three cards are asked for at first.
 */
import type { Ref } from 'react';
import type { FlatList } from 'react-native';

import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import type { ProductModel } from '@/state/products/model';
import { ProductCardMD, type ProductCardMDProps } from './ProductCardMD';

/**
 * Picked from the card's own props, so the types stay in step. A further prop reaches the cards
 * only if it is picked here and also passed on in renderItem.
 */
interface Props extends Pick<
  ProductCardMDProps,
  'deliveryDate' | 'eventOrigin' | 'isPriceHidden' | 'showPDPAddToCartButton' | 'setProductInfo'
> {
  categoryProducts?: readonly ProductModel[];
  /** Tells analytics where the products were found. */
  categoryCode?: string;
  /**
   * Handed to HorizontalList, for an owner that wants to scroll the list itself.
   */
  scrollViewRef?: Ref<FlatList<ProductModel>>;
  listClasses?: string;
}

/** A row of products for the box of a week, or of the selected one. It reaches through its page's margins. */
export const ProductCarousel = ({
  categoryProducts,
  categoryCode,
  scrollViewRef,
  listClasses,
  deliveryDate,
  eventOrigin,
  isPriceHidden,
  showPDPAddToCartButton,
  setProductInfo,
}: Props) => (
  <HorizontalList
    testID="product-carousel"
    data={categoryProducts}
    renderItem={({ item }) => (
      <ProductCardMD
        testID={`product-card-md-${item.sku}`}
        product={item}
        subCategoryCode={categoryCode}
        deliveryDate={deliveryDate}
        eventOrigin={eventOrigin}
        isPriceHidden={isPriceHidden}
        showPDPAddToCartButton={showPDPAddToCartButton}
        setProductInfo={setProductInfo}
      />
    )}
    showSeparator
    initialNumberToRender={3}
    windowSize={2}
    scrollViewRef={scrollViewRef}
    listClasses={listClasses}
  />
);
