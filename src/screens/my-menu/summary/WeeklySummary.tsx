import { useEffect, useRef } from 'react';
import { Platform, View, type FlatList } from 'react-native';

import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { InfoTooltip } from '@/components/kit/overlays/InfoTooltip';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ProductSkeleton } from '@/components/products/card/ProductSkeleton';
import { useCartReading } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useIsFilledAnew } from '@/hooks/delivery/useIsFilledAnew';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectCartLines } from '@/state/cart/selectors';
import type { CartItemModel } from '@/state/cart/types';
import { ProductType } from '@/state/products/model';
import { isItemHE } from '@/state/totals/amounts';
import { selectNumberOfRecipes } from '@/state/upsell/selectors';
import { sortItems } from '@/utilities/sortItems';
import { SummaryNotice } from '@/components/totals/SummaryNotice';
import { WeeklySummaryProductCard } from './WeeklySummaryProductCard';

/** What is in the box of the selected week. It brings its own margins. */
export function WeeklySummary({ testID = 'weekly-summary' }: { testID?: string }) {
  const deliveryDate = useSelectedDeliveryDate();
  const products = useAppSelector((state) => selectCartLines(state, deliveryDate));
  const { hasCart, isLoading, hasFailed, retry } = useCartReading(deliveryDate);
  // Without the box the line is not shown, and a customer who leaves then has not read it.
  const isFilledAnew = useIsFilledAnew(hasCart ? deliveryDate : '');
  const lines = sortItems({ products, typeProperty: 'product_type', nameProperty: 'product.name' });
  const list = useRef<FlatList<CartItemModel>>(null);
  // Android leaves a row that got shorter where it stood, beyond its last dish.
  const length = Platform.OS === 'android' ? lines.length : 0;
  useEffect(
    () => list.current?.scrollToOffset({ offset: 0, animated: false }),
    [deliveryDate, length],
  );

  if (hasFailed && !hasCart) {
    return (
      <View testID={testID}>
        <LoadFailure title={translate('cartChange.notLoaded')} onRetry={retry} />
      </View>
    );
  }
  return (
    <View testID={testID} style={tailwind('px-4 pt-4')}>
      <Heading lines={isLoading ? undefined : lines} isFilledAnew={isFilledAnew} />
      {hasFailed && (
        <SummaryNotice
          testID="weekly-summary-try-again"
          text={translate('cartChange.outOfDate')}
          onRetry={retry}
        />
      )}
      {isLoading ? (
        <ProductSkeleton height={292} />
      ) : (
        <HorizontalList
          scrollViewRef={list}
          data={lines}
          showSeparator
          initialNumberToRender={3}
          windowSize={3}
          keyExtractor={byPlace}
          renderItem={({ item }) => (
            <WeeklySummaryProductCard line={item} deliveryDate={deliveryDate} />
          )}
        />
      )}
    </View>
  );
}

/** Another week takes over the cards of this one, which is quicker than making them anew. */
const byPlace = (_: CartItemModel, index: number) => String(index);

export const appendTranslationKey = <Key extends string>(isEmpty: boolean, key: Key) =>
  isEmpty ? (`${key}Empty` as const) : key;

interface HeadingProps {
  /** Without them the box is not known yet. */
  lines?: readonly CartItemModel[];
  isFilledAnew: boolean;
}

function Heading({ lines, isFilledAnew }: HeadingProps) {
  const numberOfRecipes = useAppSelector(selectNumberOfRecipes);
  const isEmpty = lines?.length === 0;
  // The meals that the plan has brought may have been taken out again.
  const isPicked = !!numberOfRecipes && (!lines || countMeals(lines) >= numberOfRecipes);
  const textOf = (key: 'title' | 'subtitle') =>
    translate(`weeklySummary.${appendTranslationKey(isEmpty, key)}`, { numberOfRecipes });
  const subtitle =
    isFilledAnew && !isEmpty ? translate('deliveryScreen.filledAnew') : textOf('subtitle');
  return (
    <View style={tailwind('mb-3')}>
      <View style={tailwind('flex-row items-center')}>
        <TitleText role="heading" text={textOf('title')} classes="flex-shrink text-lg" />
        {lines && isPicked && (
          // Behind the sentence below, which often wraps, it would stand at the far edge.
          <InfoTooltip
            description={translate('weeklySummary.tooltip.description', { numberOfRecipes })}
          />
        )}
      </View>
      {(isEmpty || isPicked || isFilledAnew) && (
        // While the box is awaited, its line is kept free.
        <BaseText text={lines ? subtitle : '\u00A0'} classes="text-sm text-grey-dark" />
      )}
    </View>
  );
}

const countMeals = (lines: readonly CartItemModel[]): number =>
  lines
    .filter((line) => line.product_type === ProductType.RECIPE || isItemHE(line))
    .reduce((count, { quantity }) => count + quantity, 0);
