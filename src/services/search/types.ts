export type SearchRequest = {
  indexName: string;
  params?: { [name: string]: unknown };
};

export type SearchResult = {
  hits?: unknown;
  facets?: { [facet: string]: { [value: string]: number } };
  nbHits?: number;
};

export type SearchClient = {
  search(requests: readonly SearchRequest[]): Promise<{ results: SearchResult[] }>;
};

/** The hosted index of the products. */
export type Search =
  | { isAvailable: false }
  | {
      isAvailable: true;
      /** A client for the key that our own service issued for a delivery date. */
      createClient(apiKey: string): SearchClient;
    };
