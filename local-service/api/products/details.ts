/*
 * Serves the page of one product in three forms: the current record, the older one, and the older
 * one once for each protein variant. Each route goes through askedProduct, which finds the product
 * and the asker, and the catalogue's record functions then build the answer.
 */
import type { Context } from 'hono';

import { findSellable, portionsFor } from '../../catalogue/lookUp.ts';
import { currentDetail } from '../../catalogue/records/current.ts';
import { olderDetail, variantsOf } from '../../catalogue/records/older.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import type { World } from '../../world.ts';
import { askerOf } from './query.ts';

/** The date is not looked at: the meals of past boxes keep their pages. */
function askedProduct(c: Context, world: World) {
  const sellable = findSellable(c.req.param('sku') ?? '');
  if (!sellable) throw refusal(404);
  const asker = askerOf(c, world);
  // The plan's portions give way to what portionsFor answers for this product, so the three routes
  // below share one count.
  return {
    ...sellable,
    asker: { ...asker, portions: portionsFor(sellable.product, asker.portions) },
  };
}

export const productDetailsModule: Module = (server, world) => {
  server.get('/api/v2/product/:sku', (c) => {
    const { product, asker } = askedProduct(c, world);
    return c.json({ data: currentDetail(product, asker.language, asker.portions) });
  });

  server.get('/api/product/:sku', (c) => {
    const { product, protein, asker } = askedProduct(c, world);
    return c.json({ data: olderDetail(product, protein, asker) });
  });

  // A protein that the sku stands for plays no part here. A product without variants gives an
  // empty list, not a 404.
  server.get('/api/product/:sku/variants', (c) => {
    const { product, asker } = askedProduct(c, world);
    return c.json({
      data: variantsOf(product).map((protein) => olderDetail(product, protein, asker)),
    });
  });
};
