import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { L2SelectionScreenSkeleton } from '../placeholders/L2SelectionScreenSkeleton';
import { tailwind } from '@/components/kit/style';
import { MemoizedProductCardList, type CardListProps } from '../list/MemoizedProductCardList';
import type { Section } from '../list/rows';
import { allProducts } from './allProducts';
import { MenuCategoriesList } from './MenuCategoriesList';
import { NoResultsComponent } from './NoResultsComponent';
import { ScrollableMenu } from './ScrollableMenu';
import { SearchedText } from './SearchedText';
import { useIsCoveredSinceChange } from './useIsCoveredSinceChange';
import { useMenu } from './useMenu';
import { useMenuCategories } from './useMenuCategories';
import type { MenuChoice } from './useMenuChoice';

interface Props extends Pick<
  CardListProps,
  'top' | 'bottomInset' | 'setProductInfo' | 'onboardingRef'
> {
  selectedDeliveryDate: string;
  choice: MenuChoice;
  /** Stands above the tabs, and is pinned with them. */
  heading?: ReactNode;
  /** The menu of somebody without a plan: no filters, and no sub-category leads. */
  isAnonymous?: boolean;
  /** Shows the placeholder, whatever has been found. */
  isHeldBack?: boolean;
  /** Hears that there are products to see. */
  onProductsShown?: () => void;
}

const NO_SECTIONS: readonly Section[] = [];

/** The menu of a week: its tabs, the pills of the chosen tab, and the products of the chosen pill. */
export function ProductList({
  selectedDeliveryDate: date,
  choice,
  heading,
  isAnonymous = false,
  isHeldBack = false,
  onProductsShown,
  ...list
}: Props) {
  const menuCategories = useMenuCategories();
  const menu = useMenu(date, choice, isAnonymous);
  const { status, hasProducts, pills } = menu;
  const isCovered = useIsCoveredSinceChange(menu.listKey);
  const isWaiting = isCovered || isHeldBack;
  const isLoading = isWaiting || status === 'loading';

  useEffect(() => {
    if (hasProducts) onProductsShown?.();
  }, [hasProducts, onProductsShown]);

  return (
    <View style={tailwind('flex-1')}>
      <MemoizedProductCardList
        // A browser can't scroll a covered list back to its top, so a new one takes its place.
        key={isCovered ? 'covered' : 'seen'}
        {...list}
        listKey={menu.listKey}
        sections={isWaiting || !hasProducts ? NO_SECTIONS : menu.sections}
        inSight={menu.list}
        deliveryDate={date}
        subCategoryCode={menu.showAllMeals ? allProducts().code : ''}
        pinned={
          <View style={tailwind('bg-white border-b-1 border-grey')}>
            {heading}
            <MenuCategoriesList
              menuCategories={menuCategories}
              selectedCode={choice.categoryCode}
              onCategorySelect={choice.chooseCategory}
            />
            {/* The pills keep their room while they are looked for, so that the page stands still. */}
            {(pills.length > 0 || isLoading) && (
              <View style={tailwind('justify-center h-15')}>
                {pills.length === 0 ? (
                  <PillPlaceholders />
                ) : (
                  <ScrollableMenu
                    categoryCode={choice.categoryCode}
                    pills={pills}
                    chosenLabel={menu.chosenPill?.label}
                    onChoose={choice.choosePill}
                  />
                )}
              </View>
            )}
          </View>
        }
        lead={hasProducts && !isAnonymous ? <SearchedText /> : undefined}
        empty={
          isLoading ? (
            <View style={tailwind('px-4')}>
              <L2SelectionScreenSkeleton isLargeSkeleton />
            </View>
          ) : status === 'failed' ? (
            <LoadFailure onRetry={menu.retry} />
          ) : (
            <NoResultsComponent searched={isAnonymous ? undefined : { ...choice, date }} />
          )
        }
      />
    </View>
  );
}

const PillPlaceholders = () => (
  <View style={tailwind('flex-row gap-2 px-4')}>
    {[64, 96, 112].map((width) => (
      <BoxSkeleton key={width} width={width} height={40} borderRadius={20} />
    ))}
  </View>
);
