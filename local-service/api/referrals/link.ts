/*
 * Makes the link that a customer can share and serves the page it opens. linkOf writes the
 * customer's id and, for French, the language into the link; the route reads both back from the
 * query. The handler looks up no customer: giftFrom turns the number straight into the code that
 * the page shows.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';

import { languageOf, words } from '../../catalogue/words.ts';
import type { Customer } from '../../customers.ts';
import type { Module } from '../../module.ts';
import { page } from '../../web/page.ts';
import type { World } from '../../world.ts';
import { GIFT, giftFrom } from '../pricing/offers.ts';
import { WHERE_IT_GOES } from './letters.ts';

/** Friends read it in the language of the customer who shares it. */
export const linkOf = (c: Context, world: World, { id }: Customer): string =>
  `${world.origin}/web/invitation?from=${id}${languageOf(c.req.header('accept-language')) === 'fr' ? '&language=fr' : ''}`;

const TITLE = words(
  `$${GIFT} of free meals, from a friend`,
  `${GIFT}\u00a0$ de repas gratuits, de la part d’un proche`,
);
const START = words('Sign up', 'S’inscrire');

/**
 * A function, unlike the constants above, because the code differs from one sharer to the next.
 */
const textWith = (code: string) =>
  words(
    `Sign up for a Ready-to-cook plan with the code ${code}, and your first box costs $${GIFT} less.`,
    `Inscrivez-vous à un plan Prêt-à-cuisine avec le code ${code}\u00a0: votre première boîte coûte ${GIFT}\u00a0$ de moins.`,
  );

/** The page of the web site to which a customer's own link leads. */
export const linkModule: Module = (server) => {
  server.get('/web/invitation', (c) => {
    // The query decides here and not the reader's own Accept-Language header, or the sharer's
    // language would be lost.
    const language = languageOf(c.req.query('language'));
    const { code } = giftFrom(Number(c.req.query('from')));
    const content = html`<p>${textWith(code)[language]} ${WHERE_IT_GOES[language]}</p>
      <p><a href="/">${START[language]}</a></p>`;
    return c.html(page(c, TITLE[language], content, language));
  });
};
