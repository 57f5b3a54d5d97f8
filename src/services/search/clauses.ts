/** `attribute:"value"`. The value is quoted, so that it cannot change the filter around it. */
export const clause = (attribute: string, value: string): string =>
  `${attribute}:"${value.replace(/[\\"]/g, '\\$&')}"`;

/** The products of a top-level category: "3MKMain". */
export const l1Clause = (code: string): string => clause('categories_hierarchy.L1', code);

export const l2Clause = (l1Code: string, l2Code: string): string =>
  clause('categories_hierarchy.L2', `${l1Code} > ${l2Code}`);

/** For `facetFilters`, which take a value as it is, but read a leading minus as "not". */
export const facetFilter = (facet: string, value: string): string =>
  `${facet}:${value.replace(/^-/, '\\-')}`;
