import type { Locator, Page } from 'playwright-core';

import { dishesOf, rowOf } from '../home/home.ts';
import { open, weekOf } from '../deliveries/places.ts';
import { personAt } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { menuOf } from '../menu/menu.ts';

/** What a dish's own page says of it. */
export interface Telling {
  /** The protein with the tick. */
  ticked: string | null;
  /** In the order of the alphabet: "Milk, Wheat". */
  contains: string;
  mayContain: string;
  /** "790 cals" */
  calories: string | null;
}

const visible = (locator: Locator) => locator.filter({ visible: true });

const firstLine = async (locator: Locator): Promise<string | null> =>
  (await visible(locator).allInnerTexts())[0]?.split('\n')[0] ?? null;

/** Reads the page of a dish as it stands at this moment. */
export async function readDishPage(page: Page): Promise<Telling> {
  const namesAfter = async (words: string) => {
    const line = (await firstLine(page.getByText(new RegExp(`^${words}: `)))) ?? '';
    return line.replace(`${words}: `, '').split(', ').sort().join(', ');
  };
  return {
    ticked: await firstLine(page.getByRole('radio', { checked: true })),
    contains: await namesAfter('Contains'),
    mayContain: await namesAfter('May Contain'),
    calories: await firstLine(page.getByTestId('product-detail__calories')),
  };
}

const SOLD_OUT = 'Sold Out';

/** A line of the service's own cart, as every page should tell it. */
export interface Line {
  is_available: boolean;
  product: { name: string };
}

export const wordsFor = (lines: readonly Line[]): string[] =>
  lines.map((line) => line.product.name + (line.is_available ? '' : `, ${SOLD_OUT}`)).sort();

/** The same from the cards of a box. */
export async function readCards(cards: Locator, lines: readonly Line[]): Promise<string[]> {
  const texts = await visible(cards).allInnerTexts();
  return texts
    .map((text) => {
      const name = lines.find(({ product }) => text.includes(product.name))?.product.name ?? text;
      return name + (text.includes(SOLD_OUT) ? `, ${SOLD_OUT}` : '');
    })
    .sort();
}

/** The ways to the box of a delivery day. Each gives the cards of its dishes. */
export function placesOf(page: Page, date: string) {
  const { press } = personAt(page);
  return {
    async Home() {
      await press('Home');
      await rowOf(page, date).scrollIntoViewIfNeeded();
      return dishesOf(page, date);
    },
    async Deliveries() {
      await open(page, 'Delivery');
      return weekOf(page, date).getByRole('link');
    },
    async 'My Menu'() {
      const menu = menuOf(page);
      await menu.opens();
      await menu.choosesWeek(Number(date.slice(-2)));
      return page.getByTestId('weekly-summary').getByRole('link');
    },
    /** Of the week that was chosen last. */
    async 'the cart'() {
      await phoneOf(page).opens('Cart');
      return page.getByTestId(/^cart-item__product-card/);
    },
  };
}

export type Place = keyof ReturnType<typeof placesOf>;
