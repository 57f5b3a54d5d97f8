import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { ProductCardSkeleton } from './ProductCardSkeleton';

/** Stands for a carousel of products that are on their way. */
export const ProductSkeleton = ({ height = 350, classes = '' }) => (
  <Busy style={tailwind(`flex-row gap-3 -mr-4 overflow-hidden ${classes}`)}>
    <ProductCardSkeleton width={240} height={height} />
    <ProductCardSkeleton width={240} height={height} />
  </Busy>
);
