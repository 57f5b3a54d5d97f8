/*
 * Shows the sub-categories of one top-level category as cards, each of which opens the selection
 * screen for its code. Two loads feed it: the category itself, then its products for the week,
 * which can start only when the category is there. With walkTheStoreEnabled the page swaps its own
 * header for the date and gains a bar that ends the walk.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { useCardColumns } from '@/components/kit/layout/useCardColumns';
import { VerticalList } from '@/components/kit/lists/VerticalList';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { ClosedWeek } from '@/components/weeks/ClosedWeek';
import { DateHeader } from './weeks/DateHeader';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { MyMenuStackParams } from '@/navigation/routes';
import type { CategoryModel } from '@/state/categories/types';
import { STATES } from '@/state/contract';
import { categoriesFetched, fetchProducts } from '@/state/products/actions';
import { selectCategoryProductsEntry, selectIsCategoryVisited } from '@/state/products/selectors';
import { NoResultsComponent } from './browsing/NoResultsComponent';
import { CategoryCard } from './categories/CategoryCard';
import { CompleteOrderBar } from './categories/CompleteOrderBar';
import { L2CategoryScreenSkeleton } from './placeholders/L2CategoryScreenSkeleton';
import { tilesOf } from './categories/tiles';
import { useCatalogueQuery } from './categories/useCatalogueQuery';
import { useL1Category } from './categories/useL1Category';
import { useWalkTheStore } from './useWalkTheStore';

/** A top-level category of the selected week, as a grid of its sub-categories. */
export function L2CategoryScreen({ route }: StaticScreenProps<MyMenuStackParams['L2Category']>) {
  // The flag is optional in the link. Left out, the page is the ordinary one with a title.
  const { L1CategoryCode, L1Slug, walkTheStoreEnabled = false } = route.params;
  const navigation = useNavigation();
  const openInMenu = useMyMenuNavigation();
  // This load is the first to be retried when both have failed, since without a category the
  // request for products returns at once.
  const { category, isLoading, hasFailed, retry } = useL1Category(L1CategoryCode, L1Slug);
  // If this fails, the list gets no data even though the category is known, so the failure notice
  // takes the place of the tiles.
  const products = useProductsOf(category);
  const columns = useCardColumns(2);
  // The walk begins here only when the link asks for it.
  const endWalk = useWalkTheStore({ beginsHere: walkTheStoreEnabled });

  return (
    <SecondaryPage
      testID="l2-category-screen"
      title={category?.title}
      headerVisible={!walkTheStoreEnabled}
      isScrollView={false}
      isWide
      hasTabs
      skeleton={<L2CategoryScreenSkeleton />}
      showSkeleton={isLoading}
    >
      {walkTheStoreEnabled && <DateHeader classes="border-b-1 border-gray-400 pb-2" />}
      <VerticalList
        testID="l2-category-list"
        numberOfColumns={columns}
        data={category && !products.hasFailed ? tilesOf(category, products.groups) : undefined}
        renderItem={({ item: tile }) => (
          <CategoryCard
            tile={tile}
            columns={columns}
            onPress={() =>
              openInMenu('L2Selection', {
                L2CategoryName: tile.title,
                L2CategoryCode: tile.code,
                L1CategoryCode: category?.code ?? '',
                walkTheStoreEnabled,
              })
            }
          />
        )}
        emptyListComponent={
          hasFailed || products.hasFailed ? (
            <LoadFailure onRetry={hasFailed ? retry : products.request} />
          ) : (
            <NoResultsComponent />
          )
        }
        listClasses="flex-1 bg-grey-light"
        contentContainerClasses={`px-2.5 pt-4 ${walkTheStoreEnabled ? 'pb-24' : ''}`}
      />
      {!walkTheStoreEnabled && <ClosedWeek />}
      {walkTheStoreEnabled && (
        <CompleteOrderBar
          onPress={() => {
            endWalk();
            navigation.goBack();
          }}
        />
      )}
    </SecondaryPage>
  );
}

/** The tiles take their pictures and numbers from these. The first visit of a run reads them anew. */
function useProductsOf(category: CategoryModel | undefined) {
  const dispatch = useAppDispatch();
  const query = useCatalogueQuery();
  // Empty until the category has loaded. Its change to the real code is what sets off the first
  // request.
  const code = category?.code ?? '';
  const wasVisited = useAppSelector((state) => selectIsCategoryVisited(state, code));
  // The entry belongs to one category and one delivery date, so another week doesn't show this
  // week's products.
  const entry = useAppSelector((state) =>
    selectCategoryProductsEntry(state, code, query.deliveryDate),
  );

  // Serves both the effect and the retry button, so a second try sends the same list with the
  // values of the latest render.
  function request() {
    if (!category) return;
    const list = {
      ...query,
      categoryCode: code,
      L1CatName: category.title,
      L2Categories: category.subcategories,
      recommendationEngine: 'v2',
    };
    // On the first visit wasVisited is false, so isPassThrough is true. Later requests for the
    // same code, such as one for another week, go out with false.
    dispatch(fetchProducts(list, { isPassThrough: !wasVisited }));
    // Marked when the request is sent, not when it is answered. The fetch above already carries
    // the old value, so the mark doesn't affect it.
    if (!wasVisited) dispatch(categoriesFetched(code));
  }
  // An effect event sees the latest values without being a dependency. Were wasVisited one,
  // marking the category would start a second request.
  const requestNow = useEffectEvent(request);
  useEffect(() => requestNow(), [code, query]);

  const groups = entry?.categoryProducts?.subcategories;
  // Products already held outweigh a failed refresh: the tiles stay, and a failure counts only
  // when there is nothing to show.
  return { groups, hasFailed: !groups && entry?.state === STATES.ERROR, request };
}
