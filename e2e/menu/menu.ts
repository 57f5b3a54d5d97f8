import type { Page } from 'playwright-core';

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
  return {
    /** Once only: a guest's sheet covers the tab a moment later. */
    opens: () => page.getByRole('tab', { name: /^(My Menu|Mon Menu)$/ }).click(),
    week,
    async choosesWeek(day: number) {
      await week(day).click();
      await week(day)
        .and(page.getByRole('tab', { selected: true }))
        .waitFor();
    },
    cards: visible(/^product-card-(lg|sm)-/),
    card: (sku: string) => visible(new RegExp(`^product-card-(lg|sm)-${sku}$`)).first(),
    list: visible(/^product-(section-)?list$/),
  };
}
