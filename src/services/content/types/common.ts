/**
 * Records of the content service are kept as received. A field that a query did not ask for is
 * absent, one that its author left empty is null.
 */
export type Maybe<Value> = Value | null;

/** Lists hold null where an author linked something that is not published: see `itemsOf`. */
export interface Collection<Item> {
  items?: readonly Maybe<Item>[];
  total?: number;
  skip?: number;
  limit?: number;
}

export interface Asset {
  url?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  fileName?: Maybe<string>;
  sys?: { id: string };
}

export interface Link {
  __typename?: 'Link';
  text?: Maybe<string>;
  url?: Maybe<string>;
  openInNewWindow?: Maybe<boolean>;
  icon?: Maybe<Asset>;
  sys?: { id: string };
}
