import { useContext } from 'react';
import { View } from 'react-native';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { ProductCardLG } from '@/components/products/ProductCardLG';

interface Props {
  categoryProducts: readonly CardProduct[];
  deliveryDate: string;
}

/** What is in a box. Each product opens as it is on that day, and cannot be added from there. */
export function UpcomingDeliveryCarousel({ categoryProducts, deliveryDate }: Props) {
  const { isWide } = useContext(DeviceInfoContext);
  return (
    <View style={tailwind(`mt-3 ${isWide ? 'flex-row flex-wrap justify-between' : ''}`)}>
      {categoryProducts.map((product, index) => (
        <ProductCardLG
          key={`${product.id}-${index}`}
          product={product}
          deliveryDate={deliveryDate}
          showPDPAddToCartButton={false}
          cardStyles={isWide && BESIDE_ANOTHER}
        />
      ))}
    </View>
  );
}

const BESIDE_ANOTHER = { width: '49%', alignSelf: 'stretch' } as const;
