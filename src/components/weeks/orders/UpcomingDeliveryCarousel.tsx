import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { ProductCardLG } from '@/components/products/ProductCardLG';

interface Props {
  categoryProducts: readonly CardProduct[];
  deliveryDate: string;
}

/** What is in a box. Each product opens as it is on that day, and cannot be added from there. */
export const UpcomingDeliveryCarousel = ({ categoryProducts, deliveryDate }: Props) => (
  <View style={tailwind('mt-3')}>
    {categoryProducts.map((product, index) => (
      <ProductCardLG
        key={`${product.id}-${index}`}
        product={product}
        deliveryDate={deliveryDate}
        showPDPAddToCartButton={false}
      />
    ))}
  </View>
);
