/*
 * Asks a customer to rate their latest delivery and keeps the ratings they send. Reading goes
 * through orderToRate, which finds the order still waiting, if there is one; saving checks every
 * rating against the lines of a delivered order and stores them under its number. That stored
 * entry is what ends the question, so both routes depend on ratingsOf.
 */
import { picturePath } from '../catalogue/lookUp.ts';
import { languageOf, words, type Language } from '../catalogue/words.ts';
import type { Customer } from '../customers.ts';
import { isFields, optionalText, readFields } from '../http/bodies.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';
import { perCustomer, type World } from '../world.ts';
import { ownCustomer } from './access.ts';
import { ordersOf, orderStatusOf, type OrderedBox } from './boxes/box.ts';
import type { Line } from './boxes/line.ts';

type Rating = { sku: string; rating: number; comment: string; reasons: string[] };

/** By the number of the order. Saving again replaces what was said before. */
const ratingsOf = perCustomer(() => new Map<number, Rating[]>());

/**
 * Together the two ranges cover 1 to 5 stars without a gap or an overlap, so each number of stars
 * has reasons to show.
 */
const LOW = { minimumRating: 1, maximumRating: 3 };
const HIGH = { minimumRating: 4, maximumRating: 5 };

const REASONS = [
  { id: 'taste', text: words('Not to my taste', 'Pas à mon goût'), ...LOW },
  { id: 'freshness', text: words('Not fresh', 'Manque de fraîcheur'), ...LOW },
  { id: 'portion', text: words('Too small', 'Trop petit'), ...LOW },
  { id: 'effort', text: words('Took too long', 'Trop long à cuisiner'), ...LOW, isCooked: true },
  { id: 'missing', text: words('Something was missing', 'Il manquait quelque chose'), ...LOW },
  { id: 'delicious', text: words('Delicious', 'Délicieux'), ...HIGH },
  { id: 'generous', text: words('Generous', 'Généreux'), ...HIGH },
  { id: 'easy', text: words('Easy to cook', 'Facile à cuisiner'), ...HIGH, isCooked: true },
];

/**
 * The mere presence of isCooked counts, not its value: such a reason is offered for recipes only,
 * since nobody cooks the rest. Reading and saving both use this list, so a reason that was not
 * offered is not accepted either.
 */
const reasonsFor = ({ product }: Line) =>
  REASONS.filter((reason) => !('isCooked' in reason) || product.kind === 'recipe');

const deliveredTo = (world: World, customer: Customer): OrderedBox[] =>
  ordersOf(world, customer).filter((box) => orderStatusOf(world, box) === 'DELIVERED');

/** Only the latest delivery is asked about, and only until something of it has been rated. */
function orderToRate(world: World, customer: Customer): OrderedBox | undefined {
  // The last box is taken as the latest, which relies on ordersOf giving the oldest first. Once it
  // is rated there is no step back to an earlier delivery.
  const latest = customer.story.isAskedToRate ? deliveredTo(world, customer).at(-1) : undefined;
  return latest && !ratingsOf(world, customer).has(latest.id) ? latest : undefined;
}

const productRecord = (line: Line, language: Language) => ({
  sku: line.sku,
  name: line.product.name[language],
  subtitle: line.product.subtitle[language],
  image: [{ path: picturePath(line.product).slice(1) }],
  reasons: reasonsFor(line).map(({ id, text, minimumRating, maximumRating }) => ({
    id,
    reason: text[language],
    minimumRating,
    maximumRating,
  })),
  ...(line.protein && { proteinSku: line.protein.sku }),
});

/**
 * Checks one rating as it was sent and builds a new record from the known fields, so that nothing
 * else in the request is stored.
 */
function readRating(sent: unknown, { order }: OrderedBox): Rating {
  if (!isFields(sent)) throw refusal(400);
  const { sku, rating, reasons } = sent;
  const line = order.lines.find((each) => each.sku === sku);
  // Strict comparison with the five whole numbers refuses 0, 4.5 and the text "5" alike, and gives
  // the value its type.
  const stars = [1, 2, 3, 4, 5].find((each) => each === rating);
  if (!line || !stars || !Array.isArray(reasons)) throw refusal(400);
  if (!reasons.every((id) => reasonsFor(line).some((reason) => reason.id === id))) {
    throw refusal(400);
  }
  return { sku: line.sku, rating: stars, comment: optionalText(sent, 'comment') ?? '', reasons };
}

/** The delivered order that waits for its stars, and the stars. */
export const ratingsModule: Module = (server, world) => {
  for (const path of ['/api/ratings', '/api/v2/ratings']) {
    server.get(path, (c) => {
      const box = orderToRate(world, ownCustomer(c, world, c.req.query('userId')));
      // An empty object, not a 404, tells the app that there is nothing to rate.
      if (!box) return c.json({});
      const language = languageOf(c.req.query('locale'));
      return c.json({
        orderId: box.id,
        deliveryDate: box.arrivesOn,
        products: box.order.lines.map((line) => productRecord(line, language)),
      });
    });
  }

  server.post('/api/v2/ratings/save', async (c) => {
    const { userId, orderId, products } = await readFields(c);
    const customer = ownCustomer(c, world, String(userId));
    // Any delivered order will do, not just the one being asked about, so a request sent twice
    // succeeds both times.
    const box = deliveredTo(world, customer).find(({ id }) => id === orderId);
    if (!box) throw refusal(404);
    if (!Array.isArray(products) || products.length === 0) throw refusal(400);
    // All ratings are read before anything is stored: if the third of four is refused, the first
    // two are not kept and the order goes on waiting.
    const ratings = products.map((each) => readRating(each, box));
    ratingsOf(world, customer).set(box.id, ratings);
    return c.json({ orderId, products: ratings });
  });
};
