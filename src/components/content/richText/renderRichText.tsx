import { Fragment, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import type { RichTextNode } from '@/services/content';

/** Draws one node around its children, which are drawn already. Nothing leaves the node out. */
export type DrawNode = (
  node: RichTextNode,
  children: readonly ReactNode[],
  parent: RichTextNode,
) => ReactNode;

/** How the kinds of nodes are drawn; the kinds that it leaves out are drawn plainly. */
export type RichTextFormat = Readonly<Record<string, DrawNode>>;

const isTextBlock = ({ nodeType }: RichTextNode) => /^(paragraph|heading-\d)$/.test(nodeType);
const isInline = ({ nodeType }: RichTextNode) => /^text$|hyperlink$|-inline$/.test(nodeType);

const drawPlainly: DrawNode = (node, children) => {
  if (isInline(node)) return children;
  if (isTextBlock(node)) return <BaseText text={children} />;
  return children.length > 0 ? <View>{children}</View> : null;
};

function drawNode(node: RichTextNode, parent: RichTextNode, format: RichTextFormat): ReactNode {
  const children = (node.content ?? []).map((child, index) => (
    <Fragment key={index}>{drawNode(child, node, format)}</Fragment>
  ));
  const drawn =
    node.nodeType === 'text'
      ? node.value
      : (format[node.nodeType] ?? drawPlainly)(node, children, parent);
  // Words outside a text end the app on a phone.
  const isAstray = isInline(node) && !isInline(parent) && !isTextBlock(parent);
  return isAstray ? <BaseText text={drawn} /> : drawn;
}

/** The editor ends most documents with a paragraph that holds nothing. */
const isBlank = (node: RichTextNode): boolean =>
  isTextBlock(node) && (node.content ?? []).every(({ value }) => value?.trim() === '');

/** The blocks of a document in their order, without those that show nothing. */
export const renderRichText = (document: RichTextNode, format: RichTextFormat): ReactElement[] =>
  (document.content ?? []).flatMap((node, index) => {
    const block = isInline(node) || isBlank(node) ? null : drawNode(node, document, format);
    return block ? [<Fragment key={index}>{block}</Fragment>] : [];
  });
