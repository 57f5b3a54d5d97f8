/*
 * Lays a bar over the bottom of the page and fills it according to the week. A filtered tab puts
 * the filter button first; then comes either the way to take a skipped week back, or the main
 * button with the cart beside it. `Unskip` looks up the state of its week by date and gives way to
 * a notice once that week is over. `Bar` draws the shade and the white row, and lets touches
 * beside the row reach the menu below.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { COLUMN } from '@/components/kit/layout/column';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { UnskipButton } from '@/components/weeks/buttons/UnskipButton';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { useIsWeekFetching, useSkipping, useWeekState } from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import { l1Clause } from '@/services/search';
import { isOver } from '@/state/delivery/weekState';
import { isFilteredTab } from '@/state/products/kinds';
import { CartButton } from './CartButton';
import { FilterButton } from './FilterButton';

/** What a page leaves free at its end, so that the bar covers nothing for good. */
export const BAR_HEIGHT = 100;

interface Props {
  selectedDeliveryDate: string;
  /**
   * When true, the main button and the cart are gone, and `customButtonText` and `customOnPress`
   * have no effect.
   */
  isWeekSkipped?: boolean;
  /** The menu's tab. The bar has a way to the filters where they narrow it. */
  categoryCode?: string;
  /** In place of "Change meals". */
  customButtonText?: string;
  /**
   * Replaces the opening of the product selection. Its mere presence also turns on the button's
   * debounce, which the default navigation goes without.
   */
  customOnPress?: () => void;
}

/** Floats over the foot of the menu with what there is to do in a week. */
export function MyMenuFloatingButton({
  selectedDeliveryDate,
  isWeekSkipped = false,
  categoryCode,
  customButtonText = translate('weeklySummary.cta'),
  customOnPress,
}: Props) {
  const openInMenu = useMyMenuNavigation();
  return (
    <Bar>
      {categoryCode !== undefined && isFilteredTab(categoryCode) && (
        <FilterButton
          selectedDeliveryDate={selectedDeliveryDate}
          readyToCookFilter={l1Clause(categoryCode)}
        />
      )}
      {isWeekSkipped ? (
        <Unskip date={selectedDeliveryDate} />
      ) : (
        <>
          <ButtonWithLogAnalyticsOnPress
            testID="change-meals-button"
            hasDebounce={customOnPress !== undefined}
            hitSlop={NO_SLOP}
            buttonClasses="flex-1"
            onPress={customOnPress ?? (() => openInMenu('MyMenuProductSelection'))}
          >
            {customButtonText}
          </ButtonWithLogAnalyticsOnPress>
          <CartButton />
        </>
      )}
    </Bar>
  );
}

function Unskip({ date }: { date: string }) {
  const changeWeek = useSkipping();
  // Asked for by date, so that the loader follows the week that this button changes.
  const isBusy = useIsWeekFetching(date);
  // The hook inside the condition runs on every render, ahead of both returns, so the order of
  // hooks stays the same when the week passes into being over.
  if (isOver(useWeekState(date))) {
    return (
      <View style={tailwind('flex-1 min-h-12 justify-center px-2')}>
        <CannotBeModified deliveryDate={date} />
      </View>
    );
  }
  return (
    <Loading isLoading={isBusy} classes="rounded-full" loaderSize="small">
      <UnskipButton
        testID="unskip-button"
        week={date}
        isSmall={false}
        classes="min-h-12"
        onPress={() => changeWeek('unskip', date)}
      />
    </Loading>
  );
}

/**
 * Runs from clear at the top to 70% black at the bottom. `as const` keeps it a tuple, as the
 * gradient's type asks for at least two colours.
 */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)'] as const;

/**
 * With `box-none` the outer view takes no touches itself but its children still do. The gradient
 * is such a child and fills the whole area, so it has to be made untouchable separately.
 */
const Bar = ({ children }: { children: ReactNode }) => (
  <View
    // A browser knows it as a property alone.
    pointerEvents="box-none"
    style={tailwind('absolute bottom-0 left-0 right-0 z-20 px-4 pt-5 pb-3')}
  >
    <LinearGradient colors={SHADE} style={[tailwind('absolute inset-0'), UNTOUCHABLE]} />
    <View style={[COLUMN, tailwind('flex-row items-center gap-2 p-2 bg-white rounded-full')]}>
      {children}
    </View>
  </View>
);

/**
 * Stands below `Bar`, which reads it only while rendering, when the module has long been
 * evaluated.
 */
const UNTOUCHABLE = { pointerEvents: 'none' } as const;
