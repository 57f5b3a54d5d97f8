import { Busy } from '@/components/kit/placeholders/Busy';
import { ProductCardSkeleton } from '@/components/products/card/ProductCardSkeleton';
import { VerticalListSkeleton } from '@/components/kit/placeholders/VerticalListSkeleton';
import { tailwind } from '@/components/kit/style';

/** Stands for a grid of sub-categories. */
export const L2CategoryScreenSkeleton = () => (
  <Busy testID="l2-category-screen-skeleton" style={tailwind('justify-evenly mt-2')}>
    <VerticalListSkeleton card={<ProductCardSkeleton height={150} width="100%" />} />
  </Busy>
);
