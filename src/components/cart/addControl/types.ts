import type { RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import type { CartProduct } from '@/state/cart/changeTypes';
import type { CartProtein } from '@/state/cart/types';
import type { ProductModel } from '@/state/products/model';

/** A product of the catalogue, or a variant of one. */
export type AddableProduct = CartProduct &
  Partial<Pick<ProductModel, 'name' | 'isInStock' | 'quantityLimit' | 'attributes' | 'proteins'>>;

export interface ControlLook {
  buttonClasses?: string;
  textClasses?: string;
  buttonStyles?: StyleProp<ViewStyle>;
  haveShadow?: boolean;
  isFloating?: boolean;
  testID?: string;
}

/** The line, its cart, its week and who is shopping are read from the store. */
export interface ControlProps<Product extends AddableProduct> extends ControlLook {
  product: Product;
  /** The selected date, unless another is given. */
  deliveryDate?: string;
  eventOrigin?: string;
  subCategoryId?: string;
  selectedProtein?: CartProtein | null;
  /** The sheet that asks a guest to sign up. */
  onboardingRef?: RefObject<SheetHandle | null>;
  /** Asks the owner to open the sheet in which a protein is chosen. */
  setProductInfo?: (info: { product: Product; showModal: true }) => void;
  /** The control stands where the choice was made: it stays a button and opens no sheet. */
  modalOpen?: boolean;
  isVariantInCart?: boolean;
  /** The owner is busy. */
  isModalButtonLoading?: boolean;
  /** Both are called once the service has made the change, even if the control has gone by then. */
  onPressAdd?: () => void;
  onPressRemove?: () => void;
}
