import type { RichTextNode } from '@/services/content';

/** The classes of a block with the marks of its first run, which hold for all of it. */
export function getMarkedClasses({ content }: RichTextNode, classes: string): string {
  const marks = content?.[0]?.marks?.map(({ type }) => type) ?? [];
  const marked = [
    marks.includes('bold') ? 'font-bold' : '',
    marks.includes('italic') ? 'italic' : '',
    marks.includes('underline') ? 'underline' : '',
  ];
  return [classes, ...marked].join(' ');
}
