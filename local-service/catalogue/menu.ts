import { weekNumberOf, type Day } from '../calendar.ts';
import { remoteValues } from '../vendors/remoteConfig.ts';
import type { World } from '../world.ts';
import { copies } from './largeMenu.ts';
import { isSoldIn, portionsFor } from './lookUp.ts';
import type { Product } from './product.ts';
import { products } from './products/index.ts';
import { RECIPE_SHELVES, type Shelf } from './shelves.ts';

/** The list, begun at another place. */
function turned<Item>(items: readonly Item[], by: number): Item[] {
  const start = ((by % items.length) + items.length) % items.length;
  return [...items.slice(start), ...items.slice(0, start)];
}

const byHome = [...Map.groupBy(products, ({ shelves }) => shelves[0]).values()];

/** On each shelf one in three takes the week off, two at most, and a staple never. */
function choiceOf(week: number): Product[] {
  return byHome.flatMap((shelf) => {
    const changing = shelf.filter(({ isStaple }) => !isStaple);
    const resting = Math.min(2, Math.floor(changing.length / 3));
    const offered = turned(changing, week * resting).slice(resting);
    return [...offered, ...shelf.filter(({ isStaple }) => isStaple)];
  });
}

/** What is offered for a delivery day, anywhere, in the order in which the menu shows it. */
export const menuOf = (world: World, day: Day): readonly Product[] =>
  world.scenario.menu?.size === 'large' ? [...products, ...copies] : choiceOf(weekNumberOf(day));

export const isSoldOut = ({ scenario }: World, { sku }: Product): boolean =>
  scenario.soldOut?.includes(sku) === true;

export const isOffered = (world: World, product: Product, day: Day, province: string): boolean =>
  isSoldIn(product, province) && menuOf(world, day).includes(product);

/** The records that the app expects for a day. The remote configuration tells it, and us. */
export function generationOf(world: World, day: Day): 'current' | 'older' {
  const firstCurrentWeek = Number.parseInt(remoteValues(world).use_algolia_v3_index ?? '', 10);
  return weekNumberOf(day) < firstCurrentWeek ? 'older' : 'current';
}

/**
 * The meals that a box of a plan can begin with, the most fitting first: in stock, in the plan's
 * size and at no more than its price. Ready-to-eat plans can be larger than this list.
 */
export function mealsFor(
  world: World,
  day: Day,
  { family, portions, province }: { family: string; portions: number; province: string },
): Product[] {
  const shelves: Readonly<Record<string, Shelf>> = RECIPE_SHELVES;
  const home = shelves[family];
  const fitting = menuOf(world, day).filter(
    (product) =>
      (home ? product.kind === 'recipe' && !product.premium : product.kind === 'ready') &&
      !isSoldOut(world, product) &&
      isSoldIn(product, province) &&
      portionsFor(product, portions) === portions,
  );
  const isOwn = (product: Product) => !home || product.shelves.includes(home);
  return [...fitting.filter(isOwn), ...fitting.filter((product) => !isOwn(product))];
}
