import { Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';

import type { RichTextNode } from '@/services/content';
import { BaseText } from '@/components/kit/text/BaseText';

/** Draws one node around its children, which are drawn already. Nothing leaves the node out. */
export type DrawNode = (node: RichTextNode, children: ReactNode, parent: RichTextNode) => ReactNode;

/** How the kinds of nodes are drawn; the kinds that it leaves out are drawn plainly. */
export type RichTextFormat = Readonly<Record<string, DrawNode>>;

const drawPlainly: DrawNode = ({ nodeType }, children) =>
  /^(paragraph|heading-\d)$/.test(nodeType) ? <BaseText text={children} /> : children;

function drawNode(node: RichTextNode, parent: RichTextNode, format: RichTextFormat): ReactNode {
  if (node.nodeType === 'text') return node.value;
  const children = node.content?.map((child, index) => (
    <Fragment key={index}>{drawNode(child, node, format)}</Fragment>
  ));
  return (format[node.nodeType] ?? drawPlainly)(node, children, parent);
}

/** The blocks of a document in their order, without those that show nothing. */
export const renderRichText = (document: RichTextNode, format: RichTextFormat): ReactElement[] =>
  (document.content ?? []).flatMap((node, index) => {
    const block = drawNode(node, document, format);
    return isValidElement(block) ? [<Fragment key={index}>{block}</Fragment>] : [];
  });
