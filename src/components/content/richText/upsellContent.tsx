/*
 * Builds the table of drawing functions for prompts, bound to one list of pictures and one
 * alignment. The renderer looks up a node's kind in it and passes children that are drawn already.
 * Kinds without an entry are drawn plainly: a hyperlink keeps its words but leads nowhere, and a
 * heading-5 gets no title style.
 */
import type { Asset, Maybe } from '@/services/content';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ContentfulRichTextULList, ContentfulRichTextULListItem } from './ContentfulRichTextULList';
import { getMarkedClasses } from './getMarkedClasses';
import type { DrawNode, RichTextFormat } from './renderRichText';
import { WideImage } from './WideImage';

/**
 * Null, undefined and unknown words all give centred text: "left" becomes "text-left", "justified"
 * becomes "text-center".
 */
const alignmentClass = (alignment?: Maybe<string>): string =>
  alignment === 'left' || alignment === 'right' ? `text-${alignment}` : 'text-center';

/** The look of prompts: a large picture, headings and text, all aligned the same way. */
export function upsellContent(
  pictures: readonly Maybe<Asset>[],
  alignment?: Maybe<string>,
): RichTextFormat {
  const aligned = alignmentClass(alignment);
  // Takes the size first and returns the drawing function, so the headings differ in size alone.
  const title =
    (size: string): DrawNode =>
    (node, children) => (
      <TitleText
        role="heading"
        text={children}
        classes={getMarkedClasses(node, `${size} mb-2 ${aligned}`)}
      />
    );
  const list: DrawNode = (_, items) => <ContentfulRichTextULList>{items}</ContentfulRichTextULList>;
  const nothing = () => null;
  return {
    // Inside a list item the words go back bare, because the item puts them in its own text.
    paragraph: (node, children, parent) =>
      parent.nodeType === 'list-item' ? (
        children
      ) : (
        <BaseText text={children} classes={getMarkedClasses(node, `text-base mb-2 ${aligned}`)} />
      ),
    'heading-1': title('text-4xl'),
    'heading-2': title('text-3xl'),
    'heading-3': title('text-2xl'),
    'heading-4': title('text-xl'),
    'unordered-list': list,
    'ordered-list': list,
    'list-item': (_, children) => <ContentfulRichTextULListItem text={children} />,
    blockquote: nothing,
    'embedded-entry-block': nothing,
    'embedded-asset-block': ({ data }) => (
      // Prompts are asked for without identifiers, so any picture with an address will do.
      <WideImage
        picture={pictures.find(
          (picture) => picture?.url || (picture?.sys && picture.sys.id === data?.target?.sys.id),
        )}
      />
    ),
  };
}
