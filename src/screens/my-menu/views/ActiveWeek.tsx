import { WeeklySummary } from '@/components/summary/WeeklySummary';
import { WeeklySummaryRecommendationCarousel } from '@/components/summary/WeeklySummaryRecommendationCarousel';
import { BAR_HEIGHT, MyMenuFloatingButton } from '../bar/MyMenuFloatingButton';
import { WeekScroll } from './WeekScroll';
import type { ViewProps } from './WeekTop';

/** What is in the box of a week that will be delivered, and what would go well with it. */
export const ActiveWeek = (view: ViewProps) => (
  <>
    <WeekScroll {...view} bottomInset={BAR_HEIGHT}>
      <WeeklySummary />
      <WeeklySummaryRecommendationCarousel deliveryDate={view.week.date} />
    </WeekScroll>
    <MyMenuFloatingButton selectedDeliveryDate={view.week.date} />
  </>
);
