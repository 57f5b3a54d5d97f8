import type { AllergenKey } from './allergens/groups';

interface Filter {
  /** Tells it from the others of its type. "Fish" is a protein as well as something to avoid. */
  id: string;
  /** The text of its pill. */
  label: string;
}

export interface PriceFilter extends Filter {
  type: 'price';
  /** Dollars on top of the plan's price per portion. */
  value: number;
}

/** Seconds, or calories per portion. */
export interface RangeFilter extends Filter {
  type: 'prep_time' | 'calories';
  min: number;
  max: number;
}

export interface ProteinFilter extends Filter {
  type: 'proteins';
  /** The same in both languages, unlike the label. */
  proteinType: string;
  /** Clauses for the search, joined by OR. Empty for a kind that is found by its categories alone. */
  value: string;
}

export const FILTER_TYPE_ALLERGENS = 'allergens';
export const ITEM_TYPE_ITEM = 'item';
export const ITEM_TYPE_GROUP = 'group';

export interface AllergenFilter extends Filter {
  type: typeof FILTER_TYPE_ALLERGENS;
  /** One ingredient, or a whole group of them. */
  itemType: typeof ITEM_TYPE_ITEM | typeof ITEM_TYPE_GROUP;
  value: AllergenKey;
  /** Of a group: what was avoided of it before its box was pressed. That stays when the group goes. */
  replaced?: readonly AllergenFilter[];
  /** Its group was ticked, and then another ingredient of it allowed: this one goes with the group. */
  isRestOfGroup?: boolean;
}

export type AppliedFilter = PriceFilter | RangeFilter | ProteinFilter | AllergenFilter;

export type FilterIdentity = Pick<AppliedFilter, 'id' | 'type'>;

/** Opens the products of one delivery date. It must reach no log. */
export type SearchKeyModel = string;

export const isSameFilter = (a: FilterIdentity, b: FilterIdentity): boolean =>
  a.id === b.id && a.type === b.type;

/** Somebody who ticked almonds still avoids them when all nuts, ticked later, are allowed again. */
export const withoutFilter = (
  filters: readonly AppliedFilter[],
  removed: FilterIdentity,
): readonly AppliedFilter[] =>
  filters.flatMap((filter) => {
    if (!isSameFilter(filter, removed)) return filter;
    return (filter.type === FILTER_TYPE_ALLERGENS && filter.replaced) || [];
  });
