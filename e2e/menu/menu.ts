import type { Page } from 'playwright-core';

import { personAt } from '../kit/person.ts';

/** A Monday. Camille's weeks are those of May 12, 19 and 26; a guest's begin on May 10. */
export const clock = '2026-05-04T12:00-04:00';

export const SEARCHES = '/1/indexes/*/queries';
export const NOT_LOADED = 'We couldn’t load this page';

/** The parts of the menu that no words name. */
export function menuOf(page: Page) {
  const visible = (id: string | RegExp) => page.getByTestId(id).filter({ visible: true });
  const week = (day: number) =>
    visible('date-carousel')
      .getByRole('tab')
      .filter({ has: page.getByText(String(day), { exact: true }) });
  const { press } = personAt(page);
  return {
    opens: () => press(/^(My Menu|Mon Menu)$/),
    week,
    async choosesWeek(day: number) {
      await press(week(day));
      await week(day)
        .and(page.getByRole('tab', { selected: true }))
        .waitFor();
    },
    cards: visible(/^product-card-(lg|sm)-/),
    card: (sku: string) => visible(new RegExp(`^product-card-(lg|sm)-${sku}$`)).first(),
    list: visible(/^product-(section-)?list$/),
  };
}
