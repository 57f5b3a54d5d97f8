/** What a tick in "Ingredients to avoid" does to the applied filters. An avoided group is one filter. */
import {
  FILTER_TYPE_ALLERGENS,
  isSameFilter,
  ITEM_TYPE_GROUP,
  ITEM_TYPE_ITEM,
  withoutFilter,
  type AllergenFilter,
  type AppliedFilter,
  type FilterIdentity,
} from '../types';
import { translateLabel, type AllergenGroup, type AllergenKey, type OfferedGroup } from './groups';

type Filters = readonly AppliedFilter[];

function filterOf({ label: key, childrenKeys }: AllergenGroup): AllergenFilter {
  const name = translateLabel(key);
  return {
    type: FILTER_TYPE_ALLERGENS,
    itemType: childrenKeys ? ITEM_TYPE_GROUP : ITEM_TYPE_ITEM,
    id: name,
    label: name,
    value: key,
  };
}

const identityOf = (key: AllergenKey): FilterIdentity => ({
  type: FILTER_TYPE_ALLERGENS,
  id: translateLabel(key),
});

const has = (filters: Filters, key: AllergenKey): boolean =>
  filters.some((filter) => isSameFilter(filter, identityOf(key)));

const without = (filters: Filters, keys: readonly AllergenKey[]): Filters =>
  filters.filter((filter) => !keys.some((key) => isSameFilter(filter, identityOf(key))));

/** A group counts as avoided only as a whole, an ingredient also through its group. */
export const isAvoided = (filters: Filters, group: AllergenGroup, key = group.label): boolean =>
  has(filters, group.label) || has(filters, key);

const partsOf = (filters: Filters, { childrenKeys = [] }: AllergenGroup): AllergenFilter[] =>
  filters.filter(
    (filter): filter is AllergenFilter =>
      filter.type === FILTER_TYPE_ALLERGENS && childrenKeys.includes(filter.value),
  );

const withWhole = (
  filters: Filters,
  group: AllergenGroup,
  replaced: readonly AllergenFilter[],
): Filters => [
  ...without(filters, group.childrenKeys ?? []),
  { ...filterOf(group), ...(replaced.length > 0 && { replaced }) },
];

export const handleToggleAllergenGroup = (filters: Filters, group: AllergenGroup): Filters =>
  has(filters, group.label)
    ? withoutFilter(filters, identityOf(group.label))
    : withWhole(filters, group, partsOf(filters, group));

export function handleToggleAllergen(
  filters: Filters,
  group: OfferedGroup,
  key: AllergenKey,
): Filters {
  if (has(filters, group.label)) {
    const alone = partsOf(withoutFilter(filters, identityOf(group.label)), group).filter(isAlone);
    // Somebody who allows salmon has not allowed the tuna of next week.
    const rest = (group.childrenKeys ?? []).filter((other) => other !== key);
    return [
      ...without(filters, [group.label]),
      ...rest.map((label): AllergenFilter =>
        has(alone, label) ? filterOf({ label }) : { ...filterOf({ label }), isRestOfGroup: true },
      ),
    ];
  }
  if (has(filters, key)) return without(filters, [key]);
  const parts = partsOf(filters, group);
  const isRestOfGroup = !parts.every(isAlone);
  const ticked = [
    ...filters,
    { ...filterOf({ label: key }), ...(isRestOfGroup && { isRestOfGroup }) },
  ];
  const isLast = group.items.every((item) => has(ticked, item));
  // Nobody has pressed a group that was ticked one by one, so its box clears all of it.
  return isLast ? withWhole(ticked, group, isRestOfGroup ? parts.filter(isAlone) : []) : ticked;
}

const isAlone = ({ isRestOfGroup = false }: AllergenFilter): boolean => !isRestOfGroup;
