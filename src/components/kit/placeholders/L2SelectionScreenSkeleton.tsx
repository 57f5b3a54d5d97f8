import { READ_BY_KEYBOARD } from '../lists/readByKeyboard';
import { Busy } from './Busy';
import { ProductCardSkeleton } from './ProductCardSkeleton';
import { VerticalListSkeleton } from './VerticalListSkeleton';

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
