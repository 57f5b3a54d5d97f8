/*
 * Follows a subscriber who is asked to rate a delivery: what is asked, what may be saved, and when
 * the question goes away or comes back. aRater asks once at the start and keeps that answer as
 * order, which save then uses for its order number and first sku.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { aSubscriber } from './boxes/testing.ts';

async function aRater(t: TestContext, scenario = 'delivery to rate') {
  const camille = await aSubscriber(t, scenario);
  const asked = (locale = 'en') => camille.read(`/ratings?locale=${locale}&userId=${camille.id}`);
  const order = await asked();
  // Fields in product change the one valid rating; fields in body replace whole parts of the
  // request, the list of products included.
  const save = (product: object = {}, body: object = {}) =>
    camille.ask('POST', '/v2/ratings/save', {
      userId: camille.id,
      orderId: order.orderId,
      orderComment: '',
      products: [{ sku: order.products[0].sku, rating: 5, comment: '', reasons: [], ...product }],
      ...body,
    });
  return { ...camille, asked, order, save };
}

test('The latest delivery is asked about until it is rated, and then the next one', async (t) => {
  const { asked, order, save, history, setClock } = await aRater(t);
  const [latest] = await history();
  assert.equal(order.orderId, latest?.order_id);
  assert.deepEqual(
    order.products.map(({ sku }: { sku: string }) => sku),
    latest?.line_items.map(({ sku }) => sku),
  );
  assert.equal((await asked('fr')).products[0].reasons[0].reason, 'Pas à mon goût');

  assert.equal((await save({ reasons: ['delicious'] })).status, 200);
  assert.deepEqual(await asked(), {});
  // The app sends it again when the answer was lost.
  assert.equal((await save({ reasons: ['delicious'] })).status, 200);

  // The delivery of May 5 is now the latest and has no rating yet, so the question returns.
  await setClock('2026-05-06T12:00-04:00');
  assert.equal((await asked()).deliveryDate, '2026-05-05');
});

test('Ratings that make no sense are refused, and the order keeps waiting', async (t) => {
  const { asked, order, save, id, upcoming } = await aRater(t);
  // The 404 is for an order of the customer's own that is not delivered yet, the 403 for somebody
  // else's number.
  const cases: [number, object, object?][] = [
    [400, { rating: 0 }],
    [400, { rating: 4.5 }],
    [400, { sku: 'PL-000' }],
    [400, { reasons: ['weather'] }],
    [400, {}, { products: [] }],
    [404, {}, { orderId: (await upcoming())[0]?.order_id }],
    [403, {}, { userId: id + 1 }],
  ];
  for (const [status, product, body] of cases) {
    assert.equal((await save(product, body)).status, status, JSON.stringify([product, body]));
  }
  // The same answer as at the start shows that no refused request left a rating behind.
  assert.deepEqual(await asked(), order);
});

test('Other scenarios ask for no rating, however many orders they have', async (t) => {
  assert.deepEqual((await aRater(t, 'a year of orders')).order, {});
});
