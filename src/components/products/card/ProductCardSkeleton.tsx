import type { DimensionValue } from 'react-native';

import { Shimmer } from '@/components/kit/placeholders/Shimmer';

interface Props {
  /** Without one it fills its place. */
  width?: DimensionValue;
  height?: DimensionValue;
}

/** Stands for a product's card. */
export const ProductCardSkeleton = ({ width, height = 100 }: Props) => (
  <Shimmer style={{ width, height, borderRadius: 8 }} />
);
