/*
 * Checks pictures at three stages: as a parsed request, as bytes fetched from a running service,
 * and as SVG text straight from drawPicture. pictureRequest turns a path and query into folder,
 * name, width and height, and drawPicture turns those into SVG. The tests hold the two together,
 * so that odd or unknown names still end in a drawing.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import sharp from 'sharp';

import { products } from '../catalogue/products/index.ts';
import { PROTEINS } from '../catalogue/proteins.ts';
import { aService } from '../testing.ts';
import { PRODUCT_LOOKS } from './dish.ts';
import { drawPicture } from './drawPicture.ts';
import { proteins } from './looks/proteins.ts';
import { pictureRequest } from './pictureRequest.ts';

test('A picture has one name in all its sizes and formats', () => {
  const salmon = { folder: 'dishes', name: 'salmon' };
  // The size comes from the query or the cdn options, else it is 600. A width alone also sets the
  // height, a width above 2000 is cut to 2000, and a height that is no number follows the width.
  for (const [path, query, width, height] of [
    ['dishes/salmon.jpg', {}, 600, 600],
    ['dishes/salmon.jpg', { w: '400', h: '300' }, 400, 300],
    ['/dishes/salmon_m.png', { w: '100' }, 100, 100],
    ['cdn-cgi/image/quality=80,width=720,format=webp/dishes/salmon@2x_m.jpg', {}, 720, 720],
    ['cdn-cgi/image//dishes/salmon.webp', {}, 600, 600],
    ['cdn-cgi/image/width=720/http://10.0.2.2:4000/images/dishes/salmon.jpg', {}, 720, 720],
    ['dishes/salmon.jpg', { w: '99999999', h: 'tall' }, 2000, 2000],
  ] as const) {
    assert.deepEqual(pictureRequest(path, query), { ...salmon, width, height }, path);
  }
});

test('Every address gives a picture, always the same one', async (t) => {
  const { address } = await aService(t);
  const pictureAt = async (path: string) => {
    const answer = await fetch(`${address}/images/${path}`);
    assert.equal(answer.status, 200, path);
    const picture = Buffer.from(await answer.arrayBuffer());
    const { format } = await sharp(picture).metadata();
    assert.equal(format, path.startsWith('icons/') ? 'svg' : 'webp', path);
    // Only the start is compared, so that "svg" also accepts image/svg+xml.
    assert.match(answer.headers.get('content-type') ?? '', new RegExp(`^image/${format}`));
    return picture.toString('base64');
  };
  const salmon = await pictureAt('products/dill-salmon.jpg?w=400&h=400&q=80');
  assert.equal(salmon, await pictureAt('products/dill-salmon.jpg?w=400&h=400&q=80'));
  assert.notEqual(salmon, await pictureAt('products/steak-frites.jpg?w=400&h=400&q=80'));

  // Unknown names, names that plain objects inherit, encoded slashes and markup, and a broken
  // percent sequence: each must still give a picture.
  for (const path of [
    '',
    'icons/no-such-emoji.svg',
    'constructor/x.jpg',
    'products/constructor.jpg',
    'proteins/__proto__',
    'ingredients/nothing.jpg',
    'a%2F..%2F..%2Fpackage.json',
    'dishes/%3Cscript%3Ealert(1)%3C%2Fscript%3E.jpg',
    'dishes/%E0%A4%A.jpg',
  ]) {
    await pictureAt(path);
    const picture = drawPicture(pictureRequest(path));
    assert.match(picture, /^<svg .*<\/svg>$/s);
    assert.doesNotMatch(picture, /script|"name"|undefined|NaN/, path);
  }
});

test('Each product and protein is drawn from a look of its own', () => {
  const slugs = products.map(({ slug }) => slug);
  // Compared in both directions: a product without a look fails, and so does a look without a
  // product.
  assert.deepEqual(Object.keys(PRODUCT_LOOKS).sort(), slugs.toSorted());
  assert.deepEqual(Object.keys(proteins).sort(), Object.keys(PROTEINS).sort());
  for (const name of slugs) {
    const picture = drawPicture({ folder: 'products', name, width: 600, height: 600 });
    assert.doesNotMatch(picture, /undefined|NaN|Infinity/, name);
  }
});
