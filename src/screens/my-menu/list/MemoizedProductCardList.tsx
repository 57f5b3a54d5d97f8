import { FlashList } from '@shopify/flash-list';
import { memo, useImperativeHandle, type ReactElement, type Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useCardColumns } from '@/components/kit/layout/useCardColumns';
import { RecycledRow } from '@/components/kit/lists/RecycledRow';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { RowContext } from '@/components/kit/useOnceDrawn';
import type { ShopProps } from '@/components/products/card/shopProps';
import { ProductCardLG } from '@/components/products/ProductCardLG';
import { ProductCardSM } from '@/components/products/ProductCardSM';
import { useAfterFrame } from '@/hooks/timing/useAfterFrame';
import { eventOrigins } from '@/services/analytics/vocabulary';
import { AboveContext, type Above } from './PinningScrollView';
import { rowsInSight, rowsOf, type Row, type Section } from './rows';
import { SmoothScrollView } from './SmoothScrollView';
import { useBackToFirstCard } from './useBackToFirstCard';
import { useBoxAtFirstSight } from './useBoxAtFirstSight';

export type CardSettings = Pick<
  ShopProps,
  'deliveryDate' | 'subCategoryCode' | 'setProductInfo' | 'onboardingRef'
>;

/** What a page can ask its list for. */
export interface ListInSight {
  /** The SKUs from the first card down to the last that the window shows. */
  productsSoFar: () => readonly string[];
}

export interface CardListProps extends Pick<Above, 'top' | 'pinned'>, CardSettings {
  sections: readonly Section[];
  /** With another the list begins anew: at its first card, and with what is in the box by then. */
  listKey: string;
  /** On a phone: large cards, or small ones side by side. */
  numberOfColumns?: 1 | 2;
  /** Stands before the first card. */
  lead?: ReactElement;
  /** Stands in the place of the cards while there are none. */
  empty?: ReactElement;
  /** Keeps the last card clear of a bar that floats over the page. */
  bottomInset?: number;
  inSight?: Ref<ListInSight>;
}

/** About a card beyond each edge. That one is drawn in time however fast the page flies past. */
const DRAW_DISTANCE = 400;

/** A new list has nothing in common with the last one that the window could hold on to. */
const STAYS_PUT = { disabled: true };

/** A page of cards, and all that scrolls with them. It draws only what is near the window. */
export const MemoizedProductCardList = memo(function ProductCardList({
  sections,
  listKey,
  numberOfColumns = 1,
  top,
  pinned,
  lead,
  empty,
  bottomInset = 0,
  inSight,
  deliveryDate,
  subCategoryCode,
  setProductInfo,
  onboardingRef,
}: CardListProps) {
  const isLarge = numberOfColumns === 1;
  const columns = useCardColumns(numberOfColumns);
  const rows = rowsOf(sections, useBoxAtFirstSight(listKey), columns);
  const settings = {
    isLarge,
    columns,
    deliveryDate,
    subCategoryCode,
    setProductInfo,
    onboardingRef,
  };
  const { list, onTopHeight, onScroll } = useBackToFirstCard(listKey);
  useImperativeHandle(inSight, () => ({
    productsSoFar: () => {
      const last = list.current?.computeVisibleIndices().endIndex ?? -1;
      return rows.slice(0, last + 1).flatMap(skusOf);
    },
  }));
  // A new list shows what is in sight first. The rows below the window follow a moment later.
  const isNew = useAfterFrame(listKey) !== listKey;
  const countInSight = rowsInSight(rows, columns, useWindowDimensions());
  return (
    <AboveContext value={{ top, pinned, onTopHeight }}>
      <FlashList
        ref={list}
        testID={sections.some(({ title }) => title) ? 'product-section-list' : 'product-list'}
        data={rows}
        renderItem={({ item, index }) => (
          <RowContext value={item.key}>
            <ListRow row={item} settings={settings} canWait={isNew && index >= countInSight} />
          </RowContext>
        )}
        keyExtractor={keyOf}
        getItemType={kindOf}
        drawDistance={isNew ? 0 : DRAW_DISTANCE}
        CellRendererComponent={RecycledRow}
        renderScrollComponent={SmoothScrollView}
        maintainVisibleContentPosition={STAYS_PUT}
        ListHeaderComponent={<View style={tailwind('pt-4')}>{lead}</View>}
        ListEmptyComponent={empty}
        ListFooterComponent={<View style={{ height: bottomInset }} />}
        onScroll={onScroll}
        style={tailwind('bg-grey-light')}
      />
    </AboveContext>
  );
});

function skusOf(row: Row): string[] {
  if (row.kind === 'heading') return [];
  return row.kind === 'card' ? [row.product.sku] : row.products.map(({ sku }) => sku);
}

const keyOf = (row: Row) => row.key;
const kindOf = (row: Row) => row.kind;

interface RowProps {
  row: Row;
  settings: CardSettings & { isLarge: boolean; columns: number };
  /** It stays as it was last drawn. */
  canWait: boolean;
}

const ListRow = memo(
  RowContent,
  (last, next) => next.canWait || (last.row === next.row && last.settings === next.settings),
);

function RowContent({ row, settings: { isLarge, columns, ...settings } }: RowProps) {
  if (row.kind === 'heading') {
    return <TitleText role="heading" text={row.title} classes="text-lg px-4 pb-2" />;
  }
  const card = { ...settings, eventOrigin: eventOrigins.L3 };
  if (row.kind === 'card') {
    return (
      <View style={tailwind('px-4')}>
        <ProductCardLG
          {...card}
          product={row.product}
          testID={`product-card-lg-${row.product.sku}`}
        />
      </View>
    );
  }
  return (
    <View style={tailwind('flex-row gap-3 px-4 pb-3')}>
      {row.products.map((product, column) =>
        isLarge ? (
          <ProductCardLG
            {...card}
            key={column}
            product={product}
            cardStyles={BESIDE_ANOTHER}
            testID={`product-card-lg-${product.sku}`}
          />
        ) : (
          <ProductCardSM
            {...card}
            key={column}
            product={product}
            testID={`product-card-sm-${product.sku}`}
          />
        ),
      )}
      {Array.from({ length: columns - row.products.length }, (_, place) => (
        <View key={`free-${place}`} style={tailwind('flex-1')} />
      ))}
    </View>
  );
}

const BESIDE_ANOTHER = { flex: 1, width: 'auto', alignSelf: 'stretch', marginBottom: 0 } as const;
