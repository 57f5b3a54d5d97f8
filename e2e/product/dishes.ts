import type { Telling } from './telling.ts';

/** A dish that comes with chicken, unless somebody chooses another protein. */
export const BUTTER_CHICKEN = { sku: 'RTC-206', name: 'Mild Butter Chicken' };

/** What its page says with each protein. */
export const WITH = {
  chicken: {
    ticked: 'Chicken breasts',
    contains: 'Milk, Wheat',
    mayContain: '',
    calories: '860 cals',
  },
  shrimp: {
    ticked: 'Shrimp',
    contains: 'Milk, Shrimp, Wheat',
    mayContain: '',
    calories: '790 cals',
  },
  tofu: {
    ticked: 'Firm tofu',
    contains: 'Milk, Soy, Wheat',
    mayContain: '',
    calories: '920 cals',
  },
  /** What it contains with all of them, and may contain with some. */
  nobodyKnowsWhich: {
    ticked: null,
    contains: 'Milk, Wheat',
    mayContain: 'Shrimp, Soy',
    calories: null,
  },
} satisfies Record<string, Telling>;
