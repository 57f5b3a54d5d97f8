/*
 * Lists the products of one sub-category in two columns, or all meals in one column split by
 * sub-category. The codes in the route decide which, and the hook at the end asks for the products
 * whenever a code or the week's query changes. The list's empty state tells three cases apart:
 * found nothing, failed, and still loading. The protein sheet and the onboarding sheet lie over
 * the list, which is handed the means to open them.
 */
import type { StaticScreenProps } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { OnboardingSheet } from './onboarding/OnboardingSheet';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { L2SelectionScreenSkeleton } from './placeholders/L2SelectionScreenSkeleton';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { tailwind } from '@/components/kit/style';
import { ClosedWeek } from '@/components/weeks/ClosedWeek';
import { DateHeader } from './weeks/DateHeader';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { MyMenuStackParams } from '@/navigation/routes';
import type { CategoryModel } from '@/state/categories/types';
import { STATES } from '@/state/contract';
import { fetchProductCategoryV2 } from '@/state/product/actions';
import { selectCurrentProducts } from '@/state/product/reducer';
import { BAR_HEIGHT } from './bar/MyMenuFloatingButton';
import { allProducts } from './browsing/allProducts';
import { NoResultsComponent } from './browsing/NoResultsComponent';
import { useProteinSheet } from './browsing/useProteinSheet';
import { CompleteOrderBar } from './categories/CompleteOrderBar';
import { sectionsOfAll } from './categories/sectionsOfAll';
import { useCatalogueQuery } from './categories/useCatalogueQuery';
import { useL1Category } from './categories/useL1Category';
import { MemoizedProductCardList } from './list/MemoizedProductCardList';
import { useWalkTheStore } from './useWalkTheStore';

/** The catalogue's name for all meal kits. */
const ALL_MEALS = 'readyToCook';

/** The products of one sub-category in the selected week, or all meals by sub-category. */
export function L2SelectionScreen({ route }: StaticScreenProps<MyMenuStackParams['L2Selection']>) {
  const { L1CategoryCode, L2CategoryCode, walkTheStoreEnabled = false } = route.params;
  const openInMenu = useMyMenuNavigation();
  // Shared by the list and the sheet at the bottom of the page, so the list can reach the sheet
  // without any state here.
  const onboarding = useRef<SheetHandle>(null);
  const { proteinSheet, setProductInfo } = useProteinSheet();
  // A walk is never begun on this page. It is only ended, by the bar below.
  const endWalk = useWalkTheStore({ beginsHere: false });

  // Needed for the title and for splitting all meals into sections. The products don't wait for
  // it.
  const { category } = useL1Category(L1CategoryCode);
  // The entry for all products is no real sub-category, so it wouldn't be found in the category's
  // own list and is told by its code.
  const isAll = L2CategoryCode === allProducts().code;
  // Undefined while the category loads or when the code isn't in it. The page then has no title
  // but still shows its products.
  const shown = isAll
    ? allProducts()
    : category?.subcategories.find(({ code }) => code === L2CategoryCode);
  // For all meals the request goes out under the catalogue's name, not under the code from the
  // route.
  const { products, hasFailed, request } = useProductsOf(
    isAll ? ALL_MEALS : L2CategoryCode,
    L1CategoryCode,
    category,
  );

  return (
    <SecondaryPage
      testID="l2-selection-screen"
      title={shown?.title}
      showHeader={!walkTheStoreEnabled}
      isScrollView={false}
      hasTabs
    >
      {walkTheStoreEnabled && <DateHeader classes="border-b-1 border-gray-400 pb-2" />}
      <MemoizedProductCardList
        listKey={L2CategoryCode}
        sections={isAll ? sectionsOfAll(products ?? [], category) : [{ products: products ?? [] }]}
        numberOfColumns={isAll ? 1 : 2}
        subCategoryCode={L2CategoryCode}
        onboardingRef={onboarding}
        setProductInfo={setProductInfo}
        bottomInset={walkTheStoreEnabled ? BAR_HEIGHT : 0}
        empty={
          products ? (
            <NoResultsComponent />
          ) : hasFailed ? (
            <LoadFailure onRetry={request} />
          ) : (
            <View style={tailwind('px-4')}>
              <L2SelectionScreenSkeleton isLargeSkeleton={isAll} />
            </View>
          )
        }
      />
      {!walkTheStoreEnabled && <ClosedWeek />}
      {walkTheStoreEnabled && (
        <CompleteOrderBar
          onPress={() => {
            // Unlike a step back, this goes to the menu itself, however many pages the walk has
            // opened on the way.
            endWalk();
            openInMenu('MyMenu');
          }}
        />
      )}
      {proteinSheet}
      <OnboardingSheet ref={onboarding} />
    </SecondaryPage>
  );
}

/**
 * The parent may be missing. The request is then sent without its sub-categories and not held
 * back.
 */
function useProductsOf(categoryCode: string, parentCategoryCode: string, parent?: CategoryModel) {
  const dispatch = useAppDispatch();
  const query = useCatalogueQuery();
  // Looked up by date and category together, so after a change of week the old products aren't
  // taken for the new ones.
  const entry = useAppSelector((state) =>
    selectCurrentProducts(state, query.deliveryDate, categoryCode),
  );
  const request = () =>
    dispatch(
      fetchProductCategoryV2({
        ...query,
        categoryCode,
        parentCategoryCode,
        categoryLevel: 2,
        L2Categories: parent?.subcategories,
        recommendationEngine: 'v3',
      }),
    );
  // Keeps the parent out of the dependencies: its arrival alone starts no second request, but the
  // next one carries it.
  const requestNow = useEffectEvent(request);
  // The void drops what dispatch returns, since an effect may return nothing but a clean-up
  // function.
  useEffect(() => void requestNow(), [categoryCode, parentCategoryCode, query]);
  // A failure can stand beside products from before. The screen looks at the products first, so
  // they stay on view, and an empty list means that nothing was found.
  return { products: entry?.products, hasFailed: entry?.state === STATES.ERROR, request };
}
