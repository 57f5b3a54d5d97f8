/*
 * Shows the date, state and cut-off of one week, with buttons beside them while the week is open
 * and the header is not pinned. Everything is looked up by the date passed in, not by the selected
 * week, so it also fits an order that is merely looked at. Until the week has a state, a
 * placeholder stands in.
 */
import { View } from 'react-native';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DateSectionSkelton } from '../placeholders/DateSectionSkelton';
import { tailwind } from '@/components/kit/style';
import {
  useDeliveryDetails,
  useGetNewDeliveryDate,
  useSkipping,
  useWeekChange,
  useWeekState,
} from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { isOpen } from '@/state/delivery/weekState';
import { SkipButton } from '@/components/weeks/buttons/SkipButton';
import { BackChevron } from './BackChevron';
import { DateSection } from '@/components/weeks/header/DateSection';

interface Props {
  selectedDeliveryDate?: string;
  /** The header is pinned above the scrolled menu, and has no buttons then. */
  stickyEnabled?: boolean;
  /**
   * Has no effect on a pinned header or a week that is not open. WeekHeading sets it for the
   * active view alone.
   */
  showShopAddonsButton?: boolean;
  showBackArrow?: boolean;
}

/** Heads the menu: the chosen week, and the buttons that act on it. It brings its own margins. */
export function WeeklyHeader({
  selectedDeliveryDate: date = '',
  stickyEnabled = false,
  showShopAddonsButton = true,
  showBackArrow = false,
}: Props) {
  // All hooks run before the early return below, since React needs them in the same order at every
  // render.
  const changeWeek = useSkipping();
  const openInMyMenu = useMyMenuNavigation();
  const state = useWeekState(date);
  const maySkip = useWeekChange(date) === 'skip';
  // For display only. Skipping and the other lookups go by the original date, which stays the
  // week's key when its delivery moves.
  const arrivalDate = useGetNewDeliveryDate(date);
  const { userFriendlyCutoff } = useDeliveryDetails({ selectedDate: date });
  if (!state) {
    return (
      <View style={tailwind('px-4 pt-2')}>
        <DateSectionSkelton />
      </View>
    );
  }

  const skip = () => changeWeek('skip', date);

  // Without its buttons the pinned header can be lower, and WeekScroll makes up for the difference
  // by measuring both heights.
  return (
    <View style={tailwind('flex-row items-center px-4 py-2')}>
      {showBackArrow && <BackChevron />}
      <View style={tailwind('flex-1')}>
        <DateSection date={arrivalDate} state={state} cutoffDate={userFriendlyCutoff} />
      </View>
      {isOpen(state) && !stickyEnabled && (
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
          {maySkip && (
            <SkipButton week={date} isFullLength={false} classes="min-w-20" onPress={skip} />
          )}
        </View>
      )}
    </View>
  );
}
