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

interface Start {
  initialCategory?: string;
  /** The week that the choice is made for. */
  date?: string;
}

/** Which tab and which pill a menu shows. It begins anew whenever its start is another. */
export function useMenuChoice({ initialCategory, date }: Start = {}): MenuChoice {
  const first = {
    start: `${initialCategory} ${date}`,
    code: initialCategory || L1_CATEGORIES_CODE.Main,
  };
  const [held, setHeld] = useState<{ start: string; code: string; pill?: string }>(first);
  if (held.start !== first.start) setHeld(first);
  return {
    categoryCode: held.code,
    pill: held.pill,
    chooseCategory: (code) =>
      setHeld((now) => (now.code === code ? now : { start: now.start, code })),
    choosePill: (pill) => setHeld((now) => (now.pill === pill ? now : { ...now, pill })),
  };
}
