/**
 * Records of the content service are kept as received. A field that a query did not ask for is
 * absent, one that its author left empty is null.
 */
export type Maybe<Value> = Value | null;

/** Lists hold null where an author linked something that is not published: see `itemsOf`. */
export interface Collection<Item> {
  items?: readonly Maybe<Item>[];
}

/** A node of the published rich-text format: a block, an inline node or a run of text. */
export interface RichTextNode {
  nodeType: string;
  data?: { uri?: string; target?: { sys: { id: string } } };
  content?: readonly RichTextNode[];
  /** Runs of text only. */
  value?: string;
  marks?: readonly { type: string }[];
}
