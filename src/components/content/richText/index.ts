import type { ReactElement } from 'react';

import type { ContentFragment, Maybe, RichText } from '@/services/content';
import { createOptions, type RichTextOption, type RichTextType } from './formats';
import { renderRichText } from './renderRichText';

export { RichTextTypes, type RichTextType } from './formats';

type Blocks = ReactElement[] | undefined;
type Document = Maybe<RichText> | undefined;
type Fragments = readonly ContentFragment[];

const blocksOf = (content: Document, type: RichTextType, option: RichTextOption): Blocks =>
  content?.json
    ? renderRichText(content.json, createOptions(content.links?.assets?.block, type, option))
    : undefined;

const isList = (content: Document | Fragments): content is Fragments => Array.isArray(content);

/**
 * A text of the content service as components, block by block. Without a text there is nothing.
 * `option` is the look's own: the alignment of "UPSELL_CONTENT".
 */
export function useContentfulRichText(
  content: Document,
  type?: RichTextType,
  option?: RichTextOption,
): Blocks;
/** The blocks of each fragment. The last fragment is drawn as the closing one. */
export function useContentfulRichText(content: Fragments, type?: RichTextType): Blocks[];
export function useContentfulRichText(
  content: Document | Fragments,
  type: RichTextType = 'REVIEW_CONTENT',
  option?: RichTextOption,
): Blocks | Blocks[] {
  return isList(content)
    ? content.map((each, index) => blocksOf(each.content, type, index === content.length - 1))
    : blocksOf(content, type, option);
}
