/*
 * Turns a taxable amount in cents and a province code into the named taxes due on it: taxesOn
 * looks up the province's rates and leaves the rounding to percentOf.
 */
import type { Words } from '../../catalogue/words.ts';
import { percentOf, type Cents } from './money.ts';

export type Tax = Words & { amount: Cents };

type Rate = Words & { percent: number };

const federal: Rate = { en: 'GST', fr: 'TPS', percent: 5 };
const harmonised = (percent: number): Rate[] => [{ en: 'HST', fr: 'TVH', percent }];

/**
 * In Quebec 10,000 cents bear 500 of GST and 997.5 of QST, which becomes 998. A code that is not
 * listed here pays GST alone.
 */
const rates: Record<string, Rate[]> = {
  BC: [federal, { en: 'PST', fr: 'TVP', percent: 7 }],
  MB: [federal, { en: 'RST', fr: 'TVD', percent: 7 }],
  NB: harmonised(15),
  NF: harmonised(15),
  NS: harmonised(14),
  ON: harmonised(13),
  PE: harmonised(15),
  QC: [federal, { en: 'QST', fr: 'TVQ', percent: 9.975 }],
  SK: [federal, { en: 'PST', fr: 'TVP', percent: 6 }],
};

/** Each tax is rounded by itself. Alberta and the territories have only the federal one. */
export const taxesOn = (taxed: Cents, provinceCode: string): Tax[] =>
  (rates[provinceCode] ?? [federal]).map(({ en, fr, percent }) => ({
    en,
    fr,
    amount: percentOf(taxed, percent),
  }));
