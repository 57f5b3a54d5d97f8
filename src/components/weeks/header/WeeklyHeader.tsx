/*
 * Heads a menu with the date section of a week and, beside it, buttons for add-ons and for
 * skipping. As long as there is no cut-off date, a skeleton takes the place of the whole row. A
 * skip leaves as a store action; the component keeps no state of its own, and the buttons go once
 * the hook reports the week as skipped.
 */
import { View } from 'react-native';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DateSectionSkelton } from '@/components/kit/placeholders/DateSectionSkelton';
import { tailwind } from '@/components/kit/style';
import { useCartCutoffDate, useIsWeekSkipped } from '@/hooks/delivery';
import { useIsCartEligibleForSkip } from '@/hooks/delivery/carts';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { skipWeek } from '@/state/delivery/actions';
import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { findWeek, isWeekOf } from '@/state/delivery/weeks/findWeek';
import type { UserModel } from '@/state/user/types';
import { SkipButton } from '../buttons/SkipButton';
import { BackChevron } from './BackChevron';
import { DateSection } from './DateSection';

interface Props {
  selectedDeliveryDate?: string;
  /** Where the delivery of that week was moved to. */
  newSelectedDeliveryDate?: string;
  /** The date of the order on its way, while `isEnrouteSelected`. */
  selectedDate?: string;
  isEnrouteSelected?: boolean;
  /**
   * The weeks in which the selected one is looked up, for its status and before a skip. With the
   * default empty list a skip does nothing.
   */
  dateSelectors?: readonly CarouselWeek[];
  user?: UserModel;
  /** The header is pinned above the scrolled menu, and has no buttons then. */
  stickyEnabled?: boolean;
  showShopAddonsButton?: boolean;
  showBackArrow?: boolean;
}

/** Heads the menu: the selected week, and the buttons that act on it. It brings its own margins. */
export function WeeklyHeader({
  selectedDeliveryDate = '',
  newSelectedDeliveryDate,
  selectedDate,
  isEnrouteSelected = false,
  dateSelectors = [],
  user,
  stickyEnabled = false,
  showShopAddonsButton = true,
  showBackArrow = false,
}: Props) {
  const dispatch = useAppDispatch();
  const openInMyMenu = useMyMenuNavigation();
  const isSkipped = useIsWeekSkipped(selectedDeliveryDate);
  const maySkip = useIsCartEligibleForSkip(selectedDeliveryDate);
  // Takes no date, unlike the two hooks above it, so selectedDeliveryDate does not steer the
  // cut-off from here.
  const { cutoffDate } = useCartCutoffDate();
  // This return has to stay below the hooks: React needs the same hooks on each render, and one
  // placed after it would be left out while the cut-off is missing.
  if (!cutoffDate) {
    return (
      <View style={tailwind('px-4 pt-2')}>
        <DateSectionSkelton />
      </View>
    );
  }

  // Sends nothing without a user id, or when the selected week is not in dateSelectors. The press
  // then ends silently.
  const skip = () => {
    if (!user?.id || !dateSelectors.some((week) => isWeekOf(week, selectedDeliveryDate))) return;
    dispatch(skipWeek({ user_id: user.id, delivery_date: selectedDeliveryDate }));
  };

  // The two buttons hide together for an order on its way, a skipped week or a pinned header,
  // while the back arrow depends on its own flag alone. showShopAddonsButton takes away just the
  // first button. A week that may not be skipped keeps its skip button, but disabled.
  return (
    <View style={tailwind('flex-row items-center px-4 py-2')}>
      {showBackArrow && <BackChevron />}
      <View style={tailwind('flex-1')}>
        <DateSection
          selectedDeliveryDate={selectedDeliveryDate}
          newSelectedDeliveryDate={newSelectedDeliveryDate}
          selectedDate={selectedDate}
          isEnrouteSelected={isEnrouteSelected}
          weekSkipped={isSkipped}
          deliveryStatus={findWeek(dateSelectors, selectedDeliveryDate)?.status}
          cutoffDate={cutoffDate}
        />
      </View>
      {!isEnrouteSelected && !isSkipped && !stickyEnabled && (
        <View style={tailwind('gap-2 ml-3')}>
          {showShopAddonsButton && (
            <ButtonWithLogAnalyticsOnPress
              testID=""
              isSmall
              buttonClasses="min-h-11"
              onPress={() =>
                openInMyMenu('L2Category', { L1CategoryCode: L1_CATEGORIES_CODE.Grocery })
              }
            >
              {translate('deliveryScreen.shopAddons')}
            </ButtonWithLogAnalyticsOnPress>
          )}
          <SkipButton
            isFullLength={false}
            isDisabled={!maySkip}
            classes="min-w-20"
            onPress={skip}
          />
        </View>
      )}
    </View>
  );
}
