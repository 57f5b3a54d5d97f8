import { useContext } from 'react';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import { ProductCardXS } from '@/components/products/ProductCardXS';
import type { OrderLine } from '@/state/delivery/orders';
import { productOfOrderLine } from './orderProducts';

interface Props {
  data: readonly OrderLine[];
  deliveryDate: string;
}

/** What a phone shows of the row without scrolling, and one more. */
const FIRST_CARDS = 3;

/** What is or was in a box. Each product opens as on that day, and cannot be added from there. */
export function DeliveryCarousel({ data, deliveryDate }: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  if (data.length === 0) return null;
  return (
    <HorizontalList
      testID="delivery-carousel"
      data={data}
      showSeparator
      // The cards have a margin of their own, and more room for names than ordinary texts need.
      listClasses={`-ml-5 ${hasActiveZoomText ? '' : '-mb-2'}`}
      initialNumberToRender={FIRST_CARDS}
      // One dish can be in a box twice, with two proteins.
      keyExtractor={(line, index) => `${line.product_id}-${index}`}
      renderItem={({ item, index }) => (
        <ProductCardXS
          product={productOfOrderLine(item, deliveryDate)}
          isStacked
          isLastItem={index === data.length - 1}
          showCartButton={false}
          showPDPAddToCartButton={false}
        />
      )}
    />
  );
}
