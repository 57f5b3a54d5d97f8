import { useState } from 'react';

import { L1_CATEGORIES_CODE } from '@/services/content';

export interface MenuChoice {
  /** The code of the tab. */
  categoryCode: string;
  /** The label of the pill that was pressed. Without one the tab's first pill counts. */
  pill?: string;
  chooseCategory: (code: string) => void;
  choosePill: (label: string | undefined) => void;
}

/** Which tab and which pill a menu shows. It begins anew whenever `start` is another. */
export function useMenuChoice(start?: unknown, firstCategory?: string): MenuChoice {
  const first = { start, code: firstCategory || L1_CATEGORIES_CODE.Main };
  const [held, setHeld] = useState<{ start: unknown; code: string; pill?: string }>(first);
  if (held.start !== start) setHeld(first);
  return {
    categoryCode: held.code,
    pill: held.pill,
    chooseCategory: (code) =>
      setHeld((now) => (now.code === code ? now : { start: now.start, code })),
    choosePill: (pill) => setHeld((now) => (now.pill === pill ? now : { ...now, pill })),
  };
}
