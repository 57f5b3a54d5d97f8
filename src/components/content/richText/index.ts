import type { ReactElement } from 'react';

import type { Maybe, RichText } from '@/services/content';
import { renderRichText } from './renderRichText';
import { upsellContent } from './upsellContent';

/** The looks that texts of the content service have here. */
const RichTextFormats = { UPSELL_CONTENT: upsellContent } as const;

export type RichTextType = keyof typeof RichTextFormats;

/**
 * A text of the content service as components, block by block. Without a text there is nothing.
 * `option` is the look's own: the alignment of "UPSELL_CONTENT".
 */
export const useContentfulRichText = (
  content: Maybe<RichText> | undefined,
  type: RichTextType,
  option?: Maybe<string>,
): ReactElement[] | undefined =>
  content?.json &&
  renderRichText(content.json, RichTextFormats[type](content.links?.assets?.block ?? [], option));
