/*
 * Draws the node kinds that whole documents share and bundles them as DOCUMENT_BLOCKS, which a
 * format spreads first and then extends with its own paragraphs, headings and pictures. Children
 * arrive already drawn, so a function decides what stands around them. Paragraphs and lists depend
 * on each other: bodyText hands back bare children inside a list item, and listItem gathers them
 * into one text.
 */
import { Text, View } from 'react-native';

import { linkProps } from '@/components/kit/buttons/pressProps';
import { MAX_ZOOM_ALLOWED, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { leadsOutside } from '@/navigation/links';
import { openContentLink } from '@/navigation/openLink';
import { ContentfulRichTextULList, ContentfulRichTextULListItem } from './ContentfulRichTextULList';
import { getMarkedClasses } from './getMarkedClasses';
import type { DrawNode, RichTextFormat } from './renderRichText';

/** In a list the item gives the look. */
export const bodyText =
  (classes: string): DrawNode =>
  (node, children, parent) =>
    parent.nodeType === 'list-item' ? (
      children
    ) : (
      <BaseText text={children} classes={getMarkedClasses(node, classes)} />
    );

export const titleText =
  (classes: string): DrawNode =>
  (node, children) => (
    <TitleText role="heading" text={children} classes={getMarkedClasses(node, classes)} />
  );

/** Takes the look of the text that its caller puts it in. */
export const plainText: DrawNode = (_, children) => (
  <Text maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}>{children}</Text>
);

const list: DrawNode = (_, items) => <ContentfulRichTextULList>{items}</ContentfulRichTextULList>;

/**
 * Children stand at the same indexes as the nodes in content, which is what lets isWords judge a
 * drawn child by its node.
 */
const listItem: DrawNode = ({ content = [] }, children) => {
  const isWords = (index: number) => content[index]?.nodeType === 'paragraph';
  // Paragraphs join into one text, with a break before each that is not the first child.
  // Paragraph, list, paragraph gives the first, a break and the third here, while the list goes
  // below, indented.
  const words = children.flatMap((child, index) => {
    if (!isWords(index)) return [];
    return index > 0 ? ['\n', child] : [child];
  });
  const below = children.filter((_, index) => !isWords(index));
  return (
    <>
      <ContentfulRichTextULListItem text={words} />
      {below.length > 0 && <View style={tailwind('pl-5')}>{below}</View>}
    </>
  );
};

/** As large as the words around it. */
const link: DrawNode = ({ data: { uri = '' } = {} }, children) =>
  leadsOutside(uri) ? (
    <Text
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={tailwind('text-teal underline')}
      {...linkProps(() => openContentLink(uri))}
    >
      {children}
    </Text>
  ) : (
    children
  );

/**
 * A kind must be listed with this to vanish; one that is missing from the format is drawn plainly
 * instead.
 */
const nothing = () => null;

/** What the looks of whole documents share: bullets for every list, no quotes, no embedded entries. */
export const DOCUMENT_BLOCKS: RichTextFormat = {
  'unordered-list': list,
  'ordered-list': list,
  'list-item': listItem,
  hyperlink: link,
  blockquote: nothing,
  'embedded-entry-block': nothing,
};
