import type { Asset, Link, Maybe } from './common';

/** A node of the published rich-text format: a block, an inline node or a run of text. */
export interface RichTextNode {
  nodeType: string;
  data?: { uri?: string; target?: { sys: { id: string } } };
  content?: readonly RichTextNode[];
  /** Runs of text only. */
  value?: string;
  marks?: readonly { type: string }[];
}

export interface InlineImage {
  __typename?: 'Image';
  ctaLink?: Maybe<string>;
  media?: Maybe<Asset>;
}

export interface RichText {
  json: RichTextNode;
  links?: {
    entries?: { inline?: readonly Maybe<Link | InlineImage>[] };
    assets?: { block?: readonly Maybe<Asset>[] };
  };
}

export interface ContentFragment {
  __typename?: 'ContentFragment';
  code?: Maybe<string>;
  alignment?: Maybe<string>;
  backgroundColour?: Maybe<string>;
  content?: Maybe<RichText>;
  primaryLink?: Maybe<Link>;
}
