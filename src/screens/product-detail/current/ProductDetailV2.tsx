/*
 * Builds a product's page from the search hit that useProductPage supplies and the protein choice
 * that useProteinChoice derives from it. The hit is mapped to a product for the customer's locale,
 * portions, province and plan, and the choice then feeds the add bar, the price and the
 * information section. While the hit is missing or the choice is loading, ProductPage gets the
 * page state without any content. Where the mapping gives no product, heading and picture remain
 * and a notice takes the place of the details.
 */
import { View } from 'react-native';
import { AddToCartButtonV2 } from '@/components/cart/AddToCartButtonV2';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { AddedToCartImageOverlay } from '@/components/products/picture/AddedToCartImageOverlay';
import { usePressedProtein } from '@/components/proteins/usePressedProtein';
import { useProteinChoice } from '@/components/proteins/useProteinChoice';
import { useCurrentAddressProvinceCode, useUserPortionSize } from '@/hooks/plan';
import { useProductTags } from '@/hooks/products/tags';
import translate from '@/i18n';
import type { ProductDetailParams } from '@/navigation/routes';
import { eventOrigins } from '@/services/analytics/vocabulary';
import { fetchProductDetailV2 } from '@/state/productDetail/actions';
import { getImageForV3Product, mapSearchItemToV3Product } from '@/state/products/mappers';
import { concatSaleSuperTag } from '@/state/products/productRules';
import { transformSecondsToMinutes } from '@/utilities/time';
import {
  ADD_BUTTON_ID,
  AddToCartBar,
  showToastClosePDP,
  showToastOnAddItem,
} from '../AddToCartBar';
import { ProductPage } from '../ProductPage';
import { ProductDetailPriceRow } from '../sections/ProductDetailPriceRow';
import { ProductHeading } from '../sections/ProductHeading';
import { ProductPicture } from '../sections/ProductPicture';
import { useProductPage } from '../useProductPage';
import { ProductInformationSection } from './ProductInformationSection';

/** The page of a product in a current week. Price, allergens and nutrition follow the protein. */
export function ProductDetailV2(params: ProductDetailParams) {
  const page = useProductPage(params, fetchProductDetailV2);
  const { hit, query, deliveryDate } = page;
  const portions = useUserPortionSize();
  const visitedProvince = useCurrentAddressProvinceCode();
  // This hook and the next stand before the early return, since React needs the same hooks in the
  // same order on each render. They therefore have to cope with a hit that isn't there yet.
  const choice = useProteinChoice(hit, deliveryDate, usePressedProtein(params.pressedSku));
  const { superTags } = useProductTags(hit?.tags);
  // The loading of the choice is folded into that of the page, so ProductPage still sees isLoading
  // when the hit has arrived and just the proteins are pending.
  if (!hit || choice.isLoading) {
    return <ProductPage page={{ ...page, isLoading: page.isLoading || choice.isLoading }} />;
  }

  // The query's province wins, and that of the current address fills in where the query has none.
  const province = query.province || visitedProvince;
  const product = mapSearchItemToV3Product(hit, query.locale, portions, province, query.plan);
  const hasProteins = choice.options.length > 0;
  const picture = <ProductPicture address={getImageForV3Product(hit.image)} />;

  // An add needs a mapped product, a week that allows it and a protein choice that hasn't failed.
  // The bar carries a price only once a protein is selected; a product without proteins shows its
  // price in the information section instead.
  const bar = product && page.canAdd && !choice.hasFailed && (
    <AddToCartBar
      price={
        choice.selected && (
          <ProductDetailPriceRow
            product={product}
            surcharge={choice.surcharge}
            swapCost={choice.swapCost}
            isV3Week
          />
        )
      }
    >
      <AddToCartButtonV2
        testID={ADD_BUTTON_ID}
        product={product}
        deliveryDate={deliveryDate}
        eventOrigin={eventOrigins.PDP}
        hasProteins={hasProteins}
        selectedProtein={choice.selected}
        sameProtein={choice.sameProtein}
        showToastOnAddItem={hasProteins ? showToastOnAddItem : undefined}
        onPressAdd={() => showToastClosePDP(choice.selected)}
      />
    </AddToCartBar>
  );

  // The overlay gets a single super tag, the first of the list, and the list is passed through
  // concatSaleSuperTag when the product is on sale. It is told of variants from two options on,
  // while hasProteins is already true with one.
  return (
    <ProductPage page={page} bar={bar}>
      <ProductHeading
        name={hit.name}
        subtitle={hit.subtitle}
        prepTime={transformSecondsToMinutes(hit.prep_time_seconds)}
        steps={hit.steps}
        isAlgoliaV3
      />
      {product ? (
        <>
          <AddedToCartImageOverlay
            isPDP
            product={product}
            image={picture}
            containerStyles={tailwind('-mx-4')}
            deliveryDate={deliveryDate}
            currentCartItem={choice.line}
            hasVariants={choice.options.length > 1}
            superTag={(product.isOnSale ? concatSaleSuperTag(superTags) : superTags)[0]}
            proteinImageForOverlay={params.proteinImageForOverlay}
          />
          <ProductInformationSection
            product={product}
            choice={choice}
            showsPrice={!hasProteins || page.isSkipped}
          />
        </>
      ) : (
        <>
          <View style={tailwind('-mx-4')}>{picture}</View>
          <NotSoldHere />
        </>
      )}
    </ProductPage>
  );
}

const NotSoldHere = () => (
  <View style={tailwind('mt-4 p-4 gap-1 rounded-md bg-golden-light')}>
    <TitleText text={translate('productDetail.goneTitle')} classes="text-base" />
    <BaseText text={translate('productDetail.goneText')} classes="text-sm" />
  </View>
);
