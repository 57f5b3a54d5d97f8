import axe from 'axe-core';
import type { Page } from 'playwright-core';

declare global {
  interface Window {
    axe?: typeof axe;
  }
}

const DATE_CARDS = '[data-testid="date-carousel"], [data-testid^="my-menu-date-select-card-"]';

/** Texts whose colour belongs to the brand and stays though it is weak, each in its own place only. */
const BRAND_COLOURS = [
  { text: '#00838d', within: DATE_CARDS },
  { text: '#dc2654', within: DATE_CARDS },
  { text: '#ee8607', within: DATE_CARDS },
  { text: '#9ca3af', within: '[data-testid^="home-delivery-"]' },
  { text: '#ffffff', ground: '#ff5a8f', within: '[data-testid="new-badge"]' },
  { text: '#ffffff', ground: '#ec366d', within: '[data-testid="product-card__super-tag"]' },
];

/** What axe finds serious or critical on the page as it stands: a line for each element. */
export async function barriersOn(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => !!window.axe))) await page.evaluate(axe.source);
  return page.evaluate(async (excepted) => {
    if (!window.axe) throw new Error('axe did not load.');
    const { violations } = await window.axe.run({ resultTypes: ['violations'], elementRef: true });
    return violations.flatMap(({ id, nodes }) =>
      nodes.flatMap(({ impact, element, html, any: [check] }) => {
        if (impact !== 'serious' && impact !== 'critical') return [];
        const markup = (element?.outerHTML ?? html).replace(/ (class|style)="[^"]*"/g, '');
        if (id !== 'color-contrast') return `${id}: ${markup.slice(0, 300)}`;
        const { fgColor, bgColor } = check?.data ?? {};
        return excepted.some(
          ({ text, ground = bgColor, within }) =>
            text === fgColor && ground === bgColor && element?.closest(within),
        )
          ? []
          : `${id}, ${fgColor} on ${bgColor}: ${markup.slice(0, 300)}`;
      }),
    );
  }, BRAND_COLOURS);
}
