import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { WeeklySummary } from '../summary/WeeklySummary';
import { WeeklySummaryRecommendationCarousel } from '../summary/WeeklySummaryRecommendationCarousel';
import { MinimumNotice, useMissingMinimum } from '@/components/frames/MinimumNotice';
import { tailwind } from '@/components/kit/style';
import { useCartReading } from '@/hooks/cart';
import { useAppSelector } from '@/hooks/store';
import { BAR_HEIGHT, MyMenuFloatingButton } from '../bar/MyMenuFloatingButton';
import { WeekScroll } from './WeekScroll';
import type { ViewProps } from './WeekTop';

/** What is in the box of a week that will be delivered, and what would go well with it. */
export function ActiveWeek(view: ViewProps) {
  useBoxIsAskedFor(view.week.date);
  const minimum = useMissingMinimum();
  return (
    <>
      <WeekScroll {...view} bottomInset={BAR_HEIGHT}>
        {minimum && (
          <View style={tailwind('px-4 pt-4')}>
            <MinimumNotice minimum={minimum} />
          </View>
        )}
        <WeeklySummary />
        <WeeklySummaryRecommendationCarousel deliveryDate={view.week.date} />
      </WeekScroll>
      <MyMenuFloatingButton selectedDeliveryDate={view.week.date} />
    </>
  );
}

/** The box is read when the customer's record arrives. After a start off line, that never happens. */
function useBoxIsAskedFor(date: string) {
  const wasAskedFor = useAppSelector((state) => state.cartReducer[date] !== undefined);
  const ask = useEffectEvent(useCartReading(date).retry);
  useEffect(() => {
    if (!wasAskedFor) ask();
  }, [date, wasAskedFor]);
}
