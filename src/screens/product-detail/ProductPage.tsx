/*
 * Lays out a product's page around the state it gets in `page`: the content scrolls, and the bar
 * stands below it, outside the scroll view. The content also decides which branch is drawn, since
 * without `children` a failure notice with a retry takes its place. Content and bar share the
 * delivery date through `BoxDateContext`.
 */
import type { ReactNode } from 'react';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { COLUMN } from '@/components/kit/layout/column';
import { InColumnContext } from '@/components/kit/layout/columnReach';
import { READ_BY_KEYBOARD } from '@/components/kit/lists/readByKeyboard';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { BoxDateContext } from '@/components/prices/BoxDateContext';
import { ClosedWeek } from '@/components/weeks/ClosedWeek';
import translate from '@/i18n';
import { isApiResponse } from '@/state/apiErrors';
import { ProductDetailSkeleton } from './ProductDetailSkeleton';
import type { ProductPageState } from './useProductPage';

interface Props {
  page: ProductPageState;
  /** Absent without a record. */
  children?: ReactNode;
  /**
   * When this is empty and the product is for sale, `ClosedWeek` takes its place; a product not
   * for sale gets neither.
   */
  bar?: ReactNode;
}

const NOT_FOUND = 404;

/** The frame of a product's page, with what stands there while it loads and when that failed. */
export function ProductPage({ page, children, bar }: Props) {
  // The check has to come first, as only an API response is known to have a status. A 404 gets
  // words of its own; any other error leaves title and text undefined.
  const isGone = isApiResponse(page.error) && page.error.response.status === NOT_FOUND;
  return (
    <SecondaryPage
      title={translate('productDetail.title')}
      sourceSKU={page.query.sku}
      showCartButton={page.showCartButton}
      isScrollView={false}
      showSkeleton={page.isLoading}
      skeleton={<ProductDetailSkeleton />}
    >
      {children ? (
        <BoxDateContext value={page.deliveryDate}>
          <ScrollView
            {...READ_BY_KEYBOARD}
            showsVerticalScrollIndicator={false}
            style={tailwind('flex-1 bg-grey-light')}
            contentContainerStyle={[COLUMN, tailwind('px-4 pt-4 pb-8')]}
          >
            <InColumnContext value>{children}</InColumnContext>
          </ScrollView>
          {bar || (page.isForSale && <ClosedWeek deliveryDate={page.deliveryDate} />)}
        </BoxDateContext>
      ) : (
        <LoadFailure
          onRetry={page.retry}
          title={isGone ? translate('productDetail.goneTitle') : undefined}
          text={isGone ? translate('productDetail.goneText') : undefined}
        />
      )}
    </SecondaryPage>
  );
}
