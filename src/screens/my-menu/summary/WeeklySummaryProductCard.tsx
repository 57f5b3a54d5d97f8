/*
 * Turns one cart line into a product card for the box of a week. The line is first reshaped into
 * the flat product that card parts expect, and hooks then add what the line lacks: its variants
 * and its tags. Two versions of that product go into the card: the frame gets one whose quantity
 * is the package's servings, while the price rows get the unchanged one. The delivery date decides
 * which catalogue rules apply to the variants.
 */
import { ProductCard } from '@/components/products/card/ProductCard';
import type { CardProduct } from '@/components/products/card/types';
import { ProductCardDetailRow } from '@/components/products/rows/ProductCardDetailRow';
import { ProductCardFactsRow } from '@/components/products/rows/ProductCardFactsRow';
import { ProductCardPriceRows } from '@/components/products/rows/ProductCardPriceRow';
import { ProductCardTitleRow } from '@/components/products/rows/ProductCardTitleRow';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useProductTags } from '@/hooks/products/tags';
import { useAppSelector } from '@/hooks/store';
import { genV3ImageSrc } from '@/services/images';
import { lineSkuOf } from '@/state/cart/quantities';
import type { CartItemModel } from '@/state/cart/types';
import { getProductTypeFromCart, ProductType } from '@/state/products/model';
import { selectProductVariantInfo } from '@/state/variants/selectors';
import { ProductCardAddedToCartQuantity } from './ProductCardAddedToCartQuantity';

interface Props {
  line: CartItemModel;
  deliveryDate: string;
  /**
   * Both optional settings travel in the rest object to the card's frame. This one is also handed
   * to the price rows, which are children and would not learn of it otherwise.
   */
  isPriceHidden?: boolean;
  showPDPAddToCartButton?: boolean;
}

/** A line of the box. Its quantity is changed on the product's page, to which the card leads. */
export function WeeklySummaryProductCard({ line, deliveryDate, ...page }: Props) {
  const product = cardProductOf(line, deliveryDate);
  const { group_variants: variants, protein, product_detail_info: details } = line.product;
  // The price is that of a serving or a pack. The picture tells the servings, where they are not the plan's.
  const servings = line.product.package_quantity?.quantity ?? 0;
  // A copy, since the price rows below still need the product's own quantity. A line with quantity
  // 1 and a package of 2 is pictured with 2 and priced with 1. Without a package the pictured
  // number is 0.
  const pictured = { ...product, quantity: { ...product.quantity, quantity: servings } };
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  // The SKU is derived with the same function as the card product's, so the search for this SKU
  // among the protein variants below compares like with like.
  const { hasVariants, proteinVariants, proteinImageForOverlay } = useAppSelector((state) =>
    selectProductVariantInfo(state, variants, lineSkuOf(line.product), isV3Week),
  );
  const { superTags } = useProductTags(product.tags);
  return (
    <ProductCard
      {...page}
      size="MD"
      testID={`weekly-summary-card-${product.sku}`}
      product={pictured}
      image={genV3ImageSrc(details?.images?.[0], 'webp-x2m')}
      deliveryDate={deliveryDate}
      superTag={superTags[0]}
      hasVariants={hasVariants || !!protein?.length}
      areAnyProductVariantsInCart={
        isV3Week ? undefined : proteinVariants?.find(({ sku }) => sku === product.sku)
      }
      proteinImageForOverlay={proteinImageForOverlay}
      showAddedToCartOverlay={false}
      isPDP
    >
      <ProductCardPriceRows product={product} isPriceHidden={page.isPriceHidden} />
      <ProductCardTitleRow productTitle={product.name} productType={product.legacyType} />
      {product.legacyType !== ProductType.RECIPE && (
        <ProductCardDetailRow productDetail={product.subtitle} />
      )}
      <ProductCardFactsRow prepTime={product.prepTime} calories={product.calories} />
      {/* What has run out won't be delivered, as the picture says. */}
      {line.is_available !== false && (
        <ProductCardAddedToCartQuantity product={line.product} deliveryDate={deliveryDate} />
      )}
    </ProductCard>
  );
}

/**
 * Details win over the product's own tags and attributes, even when they are an empty list,
 * because only null or undefined falls through. A price without a discount gets one of 0, a
 * discount it brings replaces that, and a missing price stays missing.
 */
function cardProductOf(
  { product, product_type = '', incremental_price_per_serving }: CartItemModel,
  deliveryDate: string,
): CardProduct {
  const { product_detail_info: details, price } = product;
  const legacyType = getProductTypeFromCart(product_type);
  return {
    id: String(product.id),
    sku: lineSkuOf(product),
    legacyType,
    displayProductType: legacyType,
    productType: details?.type,
    deliveryDate,
    name: product.name,
    subtitle: product.subtitle,
    isFrozen: product.is_frozen,
    tags: details?.tags ?? product.tags,
    attributes: details?.attributes ?? product.attributes,
    portions: details?.portions,
    price: price && { msrpDiscountPercentage: 0, ...price },
    incremental_price_per_serving,
    quantity: product.quantity,
    prepTime: product.prepTime,
    calories: product.calories,
  };
}
