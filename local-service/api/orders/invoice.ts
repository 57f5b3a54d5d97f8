/*
 * Shows one order as a web page in English or French. The path is outside /api, so the handler
 * finds the customer itself, from the token in a cookie, and lets time pass before it looks for
 * the order. It searches that customer's orders alone, then builds the page from the stored bill
 * without pricing anything again. Refusals are pages too, in the same language.
 */
import { getCookie } from 'hono/cookie';
import { html } from 'hono/html';

import type { Day } from '../../calendar.ts';
import { languageOf, words, type Language, type Words } from '../../catalogue/words.ts';
import { accountOfToken } from '../../vendors/identity/tokens.ts';
import type { Module } from '../../module.ts';
import { page } from '../../web/page.ts';
import { ordersOf, type Order, type OrderedBox } from '../boxes/box.ts';
import { chargeOf, type PricedLine } from '../boxes/line.ts';
import type { Reader } from '../boxes/lineRecord.ts';
import { passTime } from '../boxes/passTime.ts';
import type { Fee } from '../pricing/fees.ts';
import type { Cents } from '../pricing/money.ts';

/**
 * The language goes into the link because the page takes it from there and not from the browser's
 * settings.
 */
export const invoiceAddress = ({ id }: OrderedBox, { origin, language }: Reader): string =>
  `${origin}/web/invoices/${id}?language=${language}`;

const TEXTS = {
  invoice: words('Invoice', 'Facture'),
  signIn: words('Please sign in to see your invoice.', 'Connectez-vous pour voir votre facture.'),
  unknown: words(
    'You have no invoice with this number.',
    'Vous n’avez aucune facture à ce numéro.',
  ),
  delivery: words('Delivery of', 'Livraison du'),
  servings: words('servings', 'portions'),
  subtotal: words('Subtotal', 'Sous-total'),
  discount: words('Discount', 'Rabais'),
  credit: words('Credits', 'Crédits'),
  total: words('Total', 'Total'),
  refunded: words('This order was refunded.', 'Cette commande a été remboursée.'),
};

/**
 * The Record type demands a label for each type of fee, so a new one without words fails to
 * compile.
 */
const FEES: Record<Fee['type'], Words> = {
  DELIVERY: words('Delivery', 'Livraison'),
  FROZEN_BOX: words('Frozen box', 'Boîte surgelée'),
  RURAL: words('Rural support fee', 'Frais de soutien rural'),
};

/** The page of the web site that shows a customer what one order cost. */
export const invoiceModule: Module = (server, world) => {
  server.get('/web/invoices/:number', (c) => {
    const language = languageOf(c.req.query('language'));
    const title = TEXTS.invoice[language];
    const told = (text: Words) => page(c, title, html`<p>${text[language]}</p>`, language);
    const account = accountOfToken(world, getCookie(c, 'fbtoken') ?? '');
    // A token without an account and an account without a customer end alike, with the request to
    // sign in.
    const customer =
      account && world.customers.find(({ firebaseId }) => firebaseId === account.uid);
    if (!customer) return c.html(told(TEXTS.signIn), 401);

    // Needed before the search: a box whose cut-off has just passed becomes an order here, and
    // only then has an invoice.
    passTime(world, customer);
    // Somebody else's number gives the same 404 as one that doesn't exist.
    const box = ordersOf(world, customer).find(({ id }) => String(id) === c.req.param('number'));
    if (!box) return c.html(told(TEXTS.unknown), 404);
    const content = html`<p>${TEXTS.delivery[language]} ${written(box.arrivesOn, language)}</p>
      <p>${customer.firstName} ${customer.lastName}<br />${box.order.sentTo}</p>
      ${tableOf(box.order, language)}
      ${box.order.isRefunded ? html`<p>${TEXTS.refunded[language]}</p>` : ''}`;
    return c.html(page(c, `${title} ${box.id}`, content, language));
  });
};

/**
 * A bare date is read as midnight UTC. Written in a Canadian time zone, 2026-05-12 would come out
 * as 11 May, hence the fixed zone.
 */
const written = (day: Day, language: Language): string =>
  new Date(day).toLocaleDateString(`${language}-CA`, { dateStyle: 'full', timeZone: 'UTC' });

function tableOf({ lines, bill }: Order, language: Language) {
  const money = new Intl.NumberFormat(`${language}-CA`, { style: 'currency', currency: 'CAD' });
  const row = (label: string, amount: Cents, kind = '') =>
    html`<tr class="${kind}">
      <td>${label}</td>
      <td class="amount">${money.format(amount / 100)}</td>
    </tr>`;
  // Discount and credit are negated to show as deductions. A tax is its own label, since it
  // carries its name in both languages. Rows of zero are left out below, which includes a negated
  // zero, as -0 === 0.
  const extras: [label: Words, amount: Cents][] = [
    [TEXTS.discount, -bill.discount],
    ...bill.fees.map(({ type, amount }): [Words, Cents] => [FEES[type], amount]),
    ...bill.taxes.map((tax): [Words, Cents] => [tax, tax.amount]),
    [TEXTS.credit, -bill.credit],
  ];
  return html`<table class="bill">
    ${lines.map((line) => row(labelOf(line, language), chargeOf(line).amount))}
    ${row(TEXTS.subtotal[language], bill.subtotal, 'sum')}
    ${extras.map(([label, amount]) => (amount === 0 ? '' : row(label[language], amount)))}
    ${row(TEXTS.total[language], bill.total, 'sum')}
  </table>`;
}

/**
 * Two of a recipe in size 4 with tofu read "2 × Name (4 servings, tofu)". Other products show just
 * quantity and name, and a recipe without a protein leaves that part out.
 */
function labelOf({ product, protein, size, quantity }: PricedLine, language: Language): string {
  const name = `${quantity} × ${product.name[language]}`;
  if (product.kind !== 'recipe') return name;
  const details = [
    `${size}\u00a0${TEXTS.servings[language]}`,
    protein?.name[language].toLowerCase(),
  ];
  return `${name} (${details.filter(Boolean).join(', ')})`;
}
