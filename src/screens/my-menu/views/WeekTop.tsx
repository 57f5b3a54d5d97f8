/*
 * Draws the rows above a subscriber's menu in a fixed order: card warning, strip of weeks, notice,
 * discount banner. The choice comes in ready-made as week, and a pressed card goes back through
 * week.choose, so this part holds no selection of its own. The strip needs at least four entries:
 * with three, the two ends and a single week, it is left out.
 */
import { DateCarousel } from '../weeks/DateCarousel';
import { DiscountBanner } from '@/components/weeks/discount/DiscountBanner';
import { DiscountPlace } from '@/components/weeks/discount/DiscountPlace';
import { NotificationMessage } from '@/components/weeks/NotificationMessage';
import { useShowDateNotificationBanner, useSubscriberDates } from '@/hooks/delivery/notices';
import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { useCurrentUser } from '@/hooks/user';
import { selectAreOffersAwaited } from '@/state/coupon/offers';
import { findWeek } from '@/state/delivery/weeks/findWeek';
import { CardWarning } from './CardWarning';
import { isCarouselWorthShowing } from './rules';
import type { WeekChoice } from './useWeekChoice';

export interface ViewProps {
  /**
   * Made once, by useWeekChoice in SubscriberMenu, and handed down. A second call of that hook
   * would keep a detour of its own, and the strip could then disagree with the view below it.
   */
  week: WeekChoice;
  openDiscountSheet: () => void;
}

/** What every view of a subscriber begins with: the weeks, and the news of the chosen one. */
export function WeekTop({ week, openDiscountSheet }: ViewProps) {
  // For the past orders, date is still that of the selected week. That is why the notice further
  // down asks for the view as well as for news.
  const { entries, date, view } = week;
  const { updatedDateSelectors, newSelectedDeliveryDate, notifications } = useSubscriberDates(
    useCurrentUser(),
    true,
    entries,
    date,
    undefined,
  );
  const notice = findWeek(notifications, date);
  const hasNews = useShowDateNotificationBanner({
    notification: notice,
    isWeekSkipped: view === 'skipped',
    selectedDeliveryDateChanged: newSelectedDeliveryDate,
  });
  const areOffersKnown = useLatch(!useAppSelector(selectAreOffersAwaited));
  return (
    <>
      <CardWarning />
      {isCarouselWorthShowing(entries) && (
        <DateCarousel
          testID="date-carousel"
          dateSelectors={updatedDateSelectors}
          selectedBoxIndex={week.index}
          selectedDate={date}
          handleBoxPress={week.choose}
        />
      )}
      {hasNews && view !== 'pastOrders' && (
        <NotificationMessage message={notice} newSelectedDeliveryDate={newSelectedDeliveryDate} />
      )}
      {(view === 'active' || view === 'skipped') && (
        <DiscountPlace deliveryDate={date} areOffersKnown={areOffersKnown}>
          <DiscountBanner deliveryDate={date} openDiscountBottomSheet={openDiscountSheet} />
        </DiscountPlace>
      )}
    </>
  );
}
