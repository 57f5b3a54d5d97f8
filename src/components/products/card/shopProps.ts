import type { ControlProps } from '@/components/cart/addControl/types';
import type { ProductModel } from '@/state/products/model';

/** What the cards with a way into the box have in common. The box itself they read from the store. */
export interface ShopProps extends Pick<
  ControlProps<ProductModel>,
  'deliveryDate' | 'eventOrigin' | 'onboardingRef' | 'setProductInfo'
> {
  product: ProductModel;
  /** Tells analytics where the product was found. */
  subCategoryCode?: string;
  testID?: string;
}
