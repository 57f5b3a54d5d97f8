/*
 * Builds the page from a detail record, where choosing a protein means switching to the record of
 * another product. The selected variant takes the place of the opened record, and name, price,
 * tags, cart line and ingredients follow it. Until the opened record and the variants it may have
 * are loaded, ProductPage gets the page state without content. When it is unclear which variant
 * the customer means, the allergens come from what the variants share, and ingredients and
 * nutrition are left out.
 */
import { AddToCartButton } from '@/components/cart/AddToCartButton';
import { tailwind } from '@/components/kit/style';
import { ProductCardSalePriceRow } from '@/components/prices/ProductCardSalePriceRow';
import { AddedToCartImageOverlay } from '@/components/products/picture/AddedToCartImageOverlay';
import { AllergenTextRow } from '@/components/products/rows/AllergenTextRow';
import { usePressedProtein } from '@/components/proteins/usePressedProtein';
import { useVariantChoice } from '@/components/proteins/useVariantChoice';
import { VariantList } from '@/components/proteins/VariantList';
import { useLineInBox } from '@/hooks/box';
import { useProductTags } from '@/hooks/products/tags';
import type { ProductDetailParams } from '@/navigation/routes';
import { eventOrigins } from '@/services/analytics/vocabulary';
import { cartSkuOf } from '@/state/cart/productParams';
import { fetchProductDetail } from '@/state/productDetail/actions';
import { mapDetailRecordToProduct } from '@/state/productDetail/toProduct';
import { commonAllergensOf } from '@/state/products/diet';
import {
  ADD_BUTTON_ID,
  AddToCartBar,
  showToastClosePDP,
  showToastOnAddItem,
} from '../AddToCartBar';
import { ProductPage } from '../ProductPage';
import { Ingredients, NutritionSection, WhatYouNeed } from '../sections/cards';
import { Description } from '../sections/Description';
import { ProductDetailPriceRow } from '../sections/ProductDetailPriceRow';
import { ProductHeading } from '../sections/ProductHeading';
import { ProductMarks } from '../sections/ProductMarks';
import { ProductPicture } from '../sections/ProductPicture';
import { useProductPage } from '../useProductPage';
import { ingredientsOf, nutritionFactsOf } from './facts';

/** The page of a product in an older week, where another protein is another product altogether. */
export function ProductDetail(params: ProductDetailParams) {
  const page = useProductPage(params, fetchProductDetail);
  const { deliveryDate, product: detail } = page;
  const choice = useVariantChoice(page.query, deliveryDate, usePressedProtein(params.pressedSku));
  // The opened record stands in until a variant is selected. What follows reads from this one,
  // except where it asks about the page as it was opened.
  const record = choice.selected ?? detail;
  // The box is searched for the SKU of the record on show, so the line can come and go as the
  // customer switches variants.
  const line = useLineInBox(record ? cartSkuOf(record) : '', deliveryDate);
  const { superTags } = useProductTags(record?.tags);

  // Only a record that names swappable ingredients waits for its variants. Without this check, a
  // slow or failed request for variants would also hold up or restrict the page of a dish that has
  // none.
  const mayHaveVariants = !!detail?.swappable_ingredients?.length;
  const isLoading = page.isLoading || (mayHaveVariants && choice.isLoading);

  if (!detail || !record || isLoading) {
    // The record and its variants are requested apart but the page offers one retry, so it has to
    // repeat both.
    const retry = () => {
      page.retry();
      choice.retry();
    };
    return <ProductPage page={{ ...page, isLoading, retry }} />;
  }

  const product = mapDetailRecordToProduct(record);
  const hasVariants = choice.variants.length > 0;
  const lacksVariants = choice.hasFailed && mayHaveVariants;
  // What was opened may be another variant than the one in the box.
  const isUnsure = !line && (lacksVariants || (choice.variants.length > 1 && !choice.selected));
  // With three variants, none selected and no line in the box, isUnsure is true and the allergens
  // come from all three by way of commonAllergensOf. Once a line is found, the product's own are
  // shown. Showing those of the opened record too early could tell the customer about the wrong
  // dish.
  const { allergens, mayContains } = isUnsure
    ? commonAllergensOf(choice.variants.map(mapDetailRecordToProduct))
    : product;
  const { showAddToCartButton = true, isPriceHidden = false } = params;
  // A price of 0 or none at all hides the sale row. A signed-in customer needs nothing more, but
  // an anonymous one sees it only if the page was opened with the add button allowed and the price
  // not hidden.
  const showsSale =
    !!product.price.displayPrice && (!page.isAnonymous || (showAddToCartButton && !isPriceHidden));

  // If a variant is already in the cart, the toast is given the record now chosen; otherwise the
  // general one is shown. The button gets this callback only when there are variants and the
  // record on show has no line yet.
  const tellOfAdd = () =>
    choice.swap.isVariantInCart ? showToastClosePDP(record) : showToastOnAddItem();

  // Without its variants, an add could double a dish that is in the box as one of them.
  const bar = page.canAdd && (!lacksVariants || line) && (
    <AddToCartBar
      price={
        hasVariants && (
          <ProductDetailPriceRow
            product={product}
            swapCost={line ? undefined : choice.swapCost}
            isV3Week={false}
          />
        )
      }
    >
      <AddToCartButton
        testID={ADD_BUTTON_ID}
        product={record}
        deliveryDate={deliveryDate}
        eventOrigin={eventOrigins.PDP}
        {...choice.swap}
        onPressAdd={hasVariants && !line ? tellOfAdd : undefined}
      />
    </AddToCartBar>
  );

  // The steps are those of the variant on show if it has some, and otherwise those of the opened
  // record, so switching to a variant without steps keeps the way to the recipe. The price row in
  // the page serves dishes without variants and skipped weeks, as the bar shows a price only with
  // variants.
  return (
    <ProductPage page={page} bar={bar}>
      <ProductHeading
        name={product.name}
        subtitle={product.subtitle}
        prepTime={product.prepTime}
        steps={product.steps?.length ? product.steps : detail.steps}
        isAlgoliaV3={false}
      />
      <AddedToCartImageOverlay
        isPDP
        product={product}
        image={<ProductPicture address={product.image} />}
        containerStyles={tailwind('-mx-4')}
        deliveryDate={deliveryDate}
        currentCartItem={line}
        superTag={superTags[0]}
        // The card's picture is that of the protein with which the page was opened.
        proteinImageForOverlay={
          product.sku === page.query.sku ? params.proteinImageForOverlay : null
        }
      />
      {showsSale && (
        <ProductCardSalePriceRow
          attributes={product.attributes}
          price={product.price}
          classes="mt-4 -mb-2"
        />
      )}
      {(!hasVariants || page.isSkipped) && (
        <ProductDetailPriceRow product={product} isV3Week={false} containerClasses="mt-4" />
      )}
      <ProductMarks product={product} />
      {(hasVariants || lacksVariants) && <VariantList choice={choice} />}
      <Description text={product.description} />
      <AllergenTextRow allergens={allergens} mayContains={mayContains} />
      {!isUnsure && (
        <>
          <Ingredients ingredients={ingredientsOf(record)} />
          <NutritionSection
            facts={nutritionFactsOf(record)}
            calories={record.nutrition?.calories}
          />
        </>
      )}
      <WhatYouNeed needs={product.needs} />
    </ProductPage>
  );
}
