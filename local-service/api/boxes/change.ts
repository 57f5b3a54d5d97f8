import { isMeal } from '../../catalogue/kinds.ts';
import { findProtein, findSellable } from '../../catalogue/lookUp.ts';
import { isFields, requiredText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import { sumOf } from '../pricing/money.ts';
import { lineOf } from './fill.ts';
import { isAvailableAt, type Line, type Market } from './line.ts';

/** Of what has no limit of its own. */
const MOST_UNITS = 99;

const unavailable = () => refusal(409, 'item_exception');

/**
 * The lines of a box after a request to add or to remove. Both name the quantity that the line is to
 * have, so a request that arrives twice does no harm.
 */
export function changed(lines: Line[], sent: Fields, market: Market): Line[] {
  const wish = readWish(sent);
  const sellable = findSellable(wish.sku);
  if (!sellable) throw unavailable();
  const { product } = sellable;
  if (wish.isRecipe && !isMeal(product)) throw refusal(400);
  const others = lines.filter(({ sku }) => sku !== wish.sku);
  if (wish.quantity === 0) return others;

  const chosen = wish.proteinSku ? findProtein(product, wish.proteinSku) : sellable.protein;
  if (wish.proteinSku && !chosen) throw unavailable();
  if (sellable.protein && chosen !== sellable.protein) throw unavailable();
  const known = lines.find(({ sku }) => sku === wish.sku);
  const before = known ?? lineOf(market, product);
  const line: Line = {
    ...before,
    sku: wish.sku,
    // A card's plus button names no protein: the line keeps the one that it has.
    protein: chosen ?? before.protein,
    size: product.portions.includes(wish.size) ? wish.size : before.size,
    quantity: wish.quantity,
  };

  const isLess = known && line.quantity < known.quantity;
  const variants = others.filter((other) => other.product === product);
  const units = sumOf([line, ...variants], ({ quantity }) => quantity);
  const canBeHad = isAvailableAt(market, product) && units <= (product.limit ?? MOST_UNITS);
  if (!isLess && !canBeHad) throw unavailable();
  return known ? lines.map((each) => (each === known ? line : each)) : [...lines, line];
}

/** A product and, after it, the protein that hangs on it. */
function readWish({ items }: Fields) {
  if (!Array.isArray(items) || items.length > 2 || !items.every(isFields)) throw refusal(400);
  const [item, protein] = items;
  if (item?.product_type !== 'recipe' && item?.product_type !== 'product') throw refusal(400);
  const { quantity } = item;
  if (typeof quantity !== 'number' || !Number.isInteger(quantity) || quantity < 0) {
    throw refusal(400);
  }
  const sku = requiredText(item, 'sku');
  const hangsOnIt =
    protein?.product_type === 'protein' &&
    protein.parent_sku_id === sku &&
    protein.quantity === quantity;
  if (protein && !hangsOnIt) throw refusal(400);
  return {
    sku,
    quantity,
    isRecipe: item.product_type === 'recipe',
    size: Number(item.size),
    proteinSku: protein && requiredText(protein, 'sku'),
  };
}
