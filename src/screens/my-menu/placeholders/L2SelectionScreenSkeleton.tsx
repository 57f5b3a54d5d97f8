import { READ_BY_KEYBOARD } from '@/components/kit/lists/readByKeyboard';
import { Busy } from '@/components/kit/placeholders/Busy';
import { ProductCardSkeleton } from '@/components/products/card/ProductCardSkeleton';
import { VerticalListSkeleton } from '@/components/kit/placeholders/VerticalListSkeleton';

interface Props {
  /** Cards across the full width. */
  isLargeSkeleton?: boolean;
}

/** Stands for a page of products. */
export const L2SelectionScreenSkeleton = (props: Props) => (
  <Busy {...READ_BY_KEYBOARD} testID="l2-selection-screen-skeleton">
    <ProductListSkeleton {...props} />
  </Busy>
);

/** Stands for the products alone. */
const ProductListSkeleton = (props: Props) => (
  <VerticalListSkeleton {...props} card={<ProductCardSMSkeleton />} />
);

const ProductCardSMSkeleton = () => <ProductCardSkeleton height={230} width="100%" />;
