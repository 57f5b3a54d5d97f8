import type { Page } from 'playwright-core';

import { phoneOf } from '../kit/phone.ts';

/** A Monday far from every holiday. Camille's boxes come on the Tuesdays from March 10. */
export const IN_MARCH = '2026-03-02T12:00-05:00';

const TABS = {
  Delivery: 'AccountTab',
  PastDeliveries: 'AccountTab',
  ManageFutureDeliveries: 'MyMenuTab',
};

export const open = (page: Page, screen: keyof typeof TABS) =>
  phoneOf(page).opens('MainTabs', { screen: TABS[screen], params: { screen, initial: false } });

/** The card of a week among the upcoming deliveries. */
export const weekOf = (page: Page, date: string) => page.getByTestId(`week-${date}`);

/** The row of a week in the list that reaches further ahead. */
export const rowOf = (page: Page, date: string) => page.getByTestId(`future-delivery-${date}`);
