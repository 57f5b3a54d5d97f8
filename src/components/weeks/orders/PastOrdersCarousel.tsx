import { useContext } from 'react';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import { ProductCardXS } from '@/components/products/ProductCardXS';
import type { OrderLine } from '@/state/delivery/orders';
import { productOfOrderLine } from './orderProducts';

interface Props {
  categoryProducts?: readonly OrderLine[];
  deliveryDate: string;
}

/** What came in a box. Each product opens as it was on that day, and cannot be added from there. */
export function PastOrdersCarousel({ categoryProducts, deliveryDate }: Props) {
  // Beside the picture, large texts would break in the middle of a word.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <HorizontalList
      data={categoryProducts}
      initialNumberToRender={2}
      // The cards bring margins of their own: this lines the first up with the date above it.
      listClasses="mt-2 -ml-5"
      renderItem={({ item }) => (
        <ProductCardXS
          product={productOfOrderLine(item, deliveryDate)}
          isStacked={hasActiveZoomText}
          showPDPAddToCartButton={false}
        />
      )}
    />
  );
}
