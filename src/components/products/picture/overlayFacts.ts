/*
 * Works out what a picture says about a product: the amount in the cart, a reached limit and a
 * size that is not the customer's. V3 weeks take the portion size from the product, older ones
 * calculate it. That size feeds both amounts and the chip.
 */
import translate from '@/i18n';
import { isAddOn } from '@/state/products/kinds';
import { ProductType, type ProductModel } from '@/state/products/model';
import {
  calculateProductPortionSize,
  getProductPurchaseLimitAttribute,
} from '@/state/products/productRules';
import { quantityInCart } from '@/state/products/units';
import type { CardProduct } from '../card/types';

interface Inputs {
  product: CardProduct;
  /** How many of it the cart holds. */
  quantity: number;
  userPortionSize: number;
  isV3Week: boolean;
  isPDP: boolean;
}

export interface OverlayFacts {
  /** "8 servings" */
  inCart: string | null;
  /** The most that an order may hold, once the cart holds as much. */
  reachedLimit: string | null;
  /** The servings that the product comes in, where these are not the customer's own. */
  otherPortionSize?: number;
}

/** What is special about a product for this customer. */
export function overlayFactsOf(inputs: Inputs): OverlayFacts {
  const { product, quantity, isV3Week } = inputs;
  const counted = countedPartOf(product);
  const isStandaloneAsRecipe = isSoldAsServings(product);
  const portionSize = isV3Week
    ? product.portionSize || product.quantity?.quantity
    : calculateProductPortionSize({ ...inputs, product: counted, isStandaloneAsRecipe });
  // A missing or zero limit falls through to the next source. Infinity at the end means that no
  // finite quantity reaches it.
  const limit = getProductPurchaseLimitAttribute(product) || product.quantityLimit || Infinity;
  const isRecipeLike = product.legacyType === ProductType.RECIPE || isStandaloneAsRecipe;
  const isOtherSize = isV3Week
    ? lacksSize(product, inputs.userPortionSize)
    : portionSize !== inputs.userPortionSize;
  // The limit is worded like the quantity: a limit of 2 at 4 servings gives "8 servings". The
  // final || turns false or a size of 0 into undefined.
  return {
    inCart: quantityInCart(quantity, counted, portionSize),
    reachedLimit: quantity >= limit ? quantityInCart(limit, counted, portionSize) : null,
    otherPortionSize: (isRecipeLike && isOtherSize && portionSize) || undefined,
  };
}

const countedPartOf = ({
  legacyType = '',
  is4PortionOnly = false,
  quantity = { quantity: 0 },
}: CardProduct): Pick<ProductModel, 'legacyType' | 'is4PortionOnly' | 'quantity'> => ({
  legacyType,
  is4PortionOnly,
  quantity,
});

const isSoldAsServings = ({ legacyType, quantity }: CardProduct): boolean =>
  legacyType === ProductType.STANDALONE_PRODUCT &&
  quantity?.namePlural?.toLowerCase() === translate('servingTypes.servings').toLowerCase();

/**
 * Without a list of portions, or for an add-on, no size counts as lacking. Entries may be plain
 * numbers or objects with the size as text, so '6' is converted before it is compared with 6.
 */
function lacksSize({ portions, productType }: CardProduct, wanted: number): boolean {
  if (typeof portions !== 'object' || isAddOn(productType)) return false;
  return !portions.some((each) => (typeof each === 'number' ? each : Number(each.size)) === wanted);
}
