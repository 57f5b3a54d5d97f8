/*
 * Lays out the products of a box as large cards in wrapping rows, with as many columns as
 * useCardColumns gives.
 */
import { View } from 'react-native';
import { useCardColumns } from '@/components/kit/layout/useCardColumns';
import { styleOf, tailwind } from '@/components/kit/style';
import type { CardProduct } from '@/components/products/card/types';
import { ProductCardLG } from '@/components/products/ProductCardLG';

interface Props {
  categoryProducts: readonly CardProduct[];
  deliveryDate: string;
}

/** What is in a box. Each product opens as it is on that day, and cannot be added from there. */
export function UpcomingDeliveryCarousel({ categoryProducts, deliveryDate }: Props) {
  const columns = useCardColumns(1);
  // Two columns make each cell 50% wide, one makes it 100%. The gap is padding within that width,
  // so a row still fits, and the negative margin takes it back at the outer edges. The index in
  // the key keeps a product that occurs twice apart.
  return (
    <View style={tailwind('flex-row flex-wrap mt-3 -mx-1.5')}>
      {categoryProducts.map((product, index) => (
        <View
          key={`${product.id}-${index}`}
          style={styleOf('px-1.5', { width: `${100 / columns}%` })}
        >
          <ProductCardLG
            product={product}
            deliveryDate={deliveryDate}
            showPDPAddToCartButton={false}
            cardStyles={AS_HIGH_AS_THE_ROW}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Cells in a row stretch to the tallest one, and this lets a shorter card fill its cell.
 */
const AS_HIGH_AS_THE_ROW = { flexGrow: 1 } as const;
