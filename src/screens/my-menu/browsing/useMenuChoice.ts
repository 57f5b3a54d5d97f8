import { useState } from 'react';

import { useScheduledSubscription } from '@/hooks/plan';
import { kindOfPlan, tabOf } from '@/state/products/kinds';

export interface MenuChoice {
  /** The code of the tab. */
  categoryCode: string;
  /** The label of the pill that was pressed. Without one the tab's first pill counts. */
  pill?: string;
  chooseCategory: (code: string) => void;
  choosePill: (label: string | undefined) => void;
}

/**
 * Which tab and which pill a menu shows. It begins anew whenever `start` is another: with `firstCategory`,
 * else with the meals that the customer's plan consists of.
 */
export function useMenuChoice(start?: unknown, firstCategory?: string): MenuChoice {
  const ownMeals = kindOfPlan(useScheduledSubscription()?.product?.plan_tag);
  const first = firstCategory || tabOf(ownMeals);
  const [held, setHeld] = useState<{ start: unknown; code?: string; pill?: string }>({ start });
  if (held.start !== start) setHeld({ start });
  return {
    categoryCode: held.code ?? first,
    pill: held.pill,
    chooseCategory: (code) =>
      setHeld((now) => ((now.code ?? first) === code ? now : { start: now.start, code })),
    choosePill: (pill) => setHeld((now) => (now.pill === pill ? now : { ...now, pill })),
  };
}
