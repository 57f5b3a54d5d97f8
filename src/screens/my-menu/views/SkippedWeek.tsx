import { useEffect, useState } from 'react';

import { BAR_HEIGHT, MyMenuFloatingButton } from '../bar/MyMenuFloatingButton';
import { ProductList } from '../browsing/ProductList';
import { useMenuCategories } from '../browsing/useMenuCategories';
import { useMenuChoice } from '../browsing/useMenuChoice';
import { WeekHeading } from './WeekHeading';
import { WeekTop, type ViewProps } from './WeekTop';

/** What a week without a box would have had to offer, and the way to take the skip back. */
export function SkippedWeek(view: ViewProps) {
  const { date } = view.week;
  const choice = useMenuChoice(date);
  const isHeldBack = useTabPlaceholder(choice.categoryCode);
  return (
    <>
      <ProductList
        selectedDeliveryDate={date}
        choice={choice}
        isHeldBack={isHeldBack}
        top={<WeekTop {...view} />}
        heading={<WeekHeading week={view.week} />}
        bottomInset={BAR_HEIGHT}
      />
      <MyMenuFloatingButton
        isWeekSkipped
        selectedDeliveryDate={date}
        categoryCode={choice.categoryCode}
      />
    </>
  );
}

const PLACEHOLDER_TIME = 200;

/** Every tab but the first begins with a moment of the placeholder, which shows that it changed. */
function useTabPlaceholder(categoryCode: string): boolean {
  const isLaterTab = useMenuCategories().findIndex(({ code }) => code === categoryCode) > 0;
  const [settledCode, setSettledCode] = useState(categoryCode);
  useEffect(() => {
    const timer = setTimeout(() => setSettledCode(categoryCode), isLaterTab ? PLACEHOLDER_TIME : 0);
    return () => clearTimeout(timer);
  }, [categoryCode, isLaterTab]);
  return isLaterTab && settledCode !== categoryCode;
}
