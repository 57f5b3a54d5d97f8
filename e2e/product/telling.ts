import type { Locator, Page } from 'playwright-core';

/** What a dish's own page, or the sheet over the menu, says of it. */
export interface Telling {
  /** The protein with the tick. */
  ticked: string | null;
  /** In order of the alphabet. */
  contains: string[];
  mayContain: string[];
  /** "790 Calories" */
  calories: string | null;
  isSoldOut: boolean;
  /** What the button at its foot says. */
  button: string | null;
}

const SOLD_OUT = 'Sold Out';

const first = async (locator: Locator): Promise<string | null> =>
  (await locator.allInnerTexts())[0]?.split('\n')[0]?.trim() ?? null;

/** The page of a dish, read as it stands at the moment. */
export async function readDishPage(page: Page): Promise<Telling> {
  const seen = (locator: Locator) => locator.filter({ visible: true });
  const namesAfter = async (words: string) => {
    const line = await first(seen(page.getByText(new RegExp(`^${words}: `))));
    return (line ?? '').replace(`${words}: `, '').split(', ').filter(Boolean).sort();
  };
  return {
    ticked: await first(seen(page.getByRole('radio', { checked: true }))),
    contains: await namesAfter('Contains'),
    mayContain: await namesAfter('May Contain'),
    calories: await first(seen(page.getByTestId('product-detail__calories'))),
    isSoldOut: (await seen(page.getByText(SOLD_OUT)).count()) > 0,
    button: await first(seen(page.getByTestId('product-detail__button').getByRole('button'))),
  };
}
