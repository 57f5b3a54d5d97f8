import translate from '@/i18n';
import type { ProductTag } from '@/services/content';
import { isSDND } from '../delivery/dates';
import type { DeliveryType } from '../delivery/deliveryTypes';
import { ProductAttributes, ProductType, type ProductAttribute, type ProductModel } from './model';

export const hasAttribute = (
  attributes: readonly ProductAttribute[] | null | undefined,
  code: string,
): boolean => !!attributes?.some((attribute) => attribute.code === code);

/** The most that one order may hold of a cart's line or of a product, where there is a limit. */
export function getProductPurchaseLimitAttribute(
  item:
    | {
        product?: { purchase_limit?: number | string | null };
        attributes?: readonly ProductAttribute[];
      }
    | null
    | undefined,
): number | undefined {
  const limit =
    item?.product?.purchase_limit ??
    item?.attributes?.find(({ code }) => code === ProductAttributes.PURCHASE_LIMIT)?.value;
  // As in the catalogue, 0 is no limit: nobody could have the line at all.
  return Number(limit) || undefined;
}

/** Stock counts only for a delivery today or tomorrow: a weekly box is bought for in advance. */
export const isValidOutofStockProduct = (
  product: { isInStock?: boolean } | null | undefined,
  deliveryType?: DeliveryType | '',
): boolean => isSDND(deliveryType) && !product?.isInStock;

export const isValidPromo = (listPrice = 0, price = 0): boolean => listPrice > price;

export const isProductDiscounted = (percentage: number | string | undefined): boolean =>
  Number(percentage) > 0;

/** The tag "Sale", before all others. */
export const concatSaleSuperTag = (tags: readonly ProductTag[] = []): ProductTag[] => [
  {
    title: translate('productCard.sale'),
    type: 'Super',
    theme: { name: 'sale', backgroundColor: '#EC366D', textColor: '#FFFFFF' },
  },
  ...tags,
];

/** The portions that a card shows for a product of an older generation. */
export function calculateProductPortionSize({
  isPDP = false,
  product,
  userPortionSize,
  isStandaloneAsRecipe = false,
}: {
  isPDP?: boolean;
  product?: Pick<ProductModel, 'legacyType' | 'is4PortionOnly' | 'quantity'>;
  userPortionSize?: number;
  isStandaloneAsRecipe?: boolean;
}): number | undefined {
  if (!isPDP && product?.legacyType === ProductType.RECIPE) {
    return product.is4PortionOnly ? 4 : userPortionSize;
  }
  if (isStandaloneAsRecipe) return product?.quantity.displayQuantity || undefined;
  return product?.quantity.quantity;
}
