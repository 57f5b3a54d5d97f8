/** Comparisons that must all hold. Of those in an inner list, one is enough. */
export type NumericFilters = (string | string[])[];

/** What is asked of the product index. Only the first page is ever read. */
export interface SearchParams {
  query?: string;
  filters?: string;
  numericFilters?: NumericFilters;
  facetFilters?: string[];
  facets?: Facet[];
  maxValuesPerFacet?: number;
  hitsPerPage?: number;
  attributesToRetrieve?: string[];
  /** One hit a product, however many variants of it match. */
  distinct?: boolean;
  analytics?: boolean;
  clickAnalytics?: boolean;
  analyticsTags?: readonly string[];
}

/** A record of the index, as received. */
export type Hit = Readonly<Record<string, unknown>>;

export type Facet = 'categories' | 'allergens';

/** A value that occurs among the products found, in the language of the index. */
export interface FacetValue {
  label: string;
  count: number;
}

export interface SearchAnswer {
  hits: readonly Hit[];
  /** Each in the order of the alphabet. */
  facets: Readonly<Record<Facet, readonly FacetValue[]>>;
}
