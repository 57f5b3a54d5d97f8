import { View } from 'react-native';

import { ProductCard } from '@/components/products/card/ProductCard';
import { ProductCardTitleRow } from '@/components/products/rows/ProductCardTitleRow';
import type { Tile } from './tiles';

interface Props {
  tile: Tile;
  /** How many share a row. */
  columns: number;
  onPress: () => void;
}

/** A sub-category with the picture of its first product, and how many it has. */
export const CategoryCard = ({ tile: { title, image, count }, columns, onPress }: Props) => (
  <View style={{ width: `${100 / columns}%` }}>
    <ProductCard
      testID="l2-category-list-item"
      size="CATEGORY"
      image={image}
      marginBottom={12}
      onPress={onPress}
    >
      <ProductCardTitleRow productTitle={count > 0 ? `${title} (${count})` : title} />
    </ProductCard>
  </View>
);
