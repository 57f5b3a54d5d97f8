import type { Entry, Value } from './entry.ts';
import { text } from './entry.ts';

/** Rich text in the published document format. */
type Node = Entry;

const run = (value: string, ...marks: string[]): Node => ({
  nodeType: 'text',
  value,
  marks: marks.map((type) => ({ type })),
  data: {},
});

const block = (nodeType: string, content: Node[], data: Entry = {}): Node => ({
  nodeType,
  data,
  content,
});

const runs = (words: string | Node): Node => (typeof words === 'string' ? run(words) : words);

export const bold = (words: string): Node => run(words, 'bold');

export const paragraph = (...words: (string | Node)[]): Node => block('paragraph', words.map(runs));

export const heading = (level: 1 | 2 | 3 | 4 | 5 | 6, words: string): Node =>
  block(`heading-${level}`, [run(words)]);

export const bullets = (...points: string[]): Node =>
  block(
    'unordered-list',
    points.map((point) => block('list-item', [paragraph(point)])),
  );

/** Shows a picture; it has to be among the `pictures` of the same text. */
export const embedded = ({ sys }: Entry): Node =>
  block('embedded-asset-block', [], { target: { sys: sys ?? null } });

const document = (content: Node[]): Node => block('document', content);

type Linked = { pictures?: Entry[]; inline?: Entry[] };

/** A rich-text field: the blocks in both languages, and the pictures and entries that they name. */
export const richText = (
  english: Node[],
  french: Node[],
  { pictures = [], inline = [] }: Linked = {},
): Entry => {
  const assets: Value = pictures;
  return {
    json: text(document(english), document(french)),
    links: {
      entries: { inline, block: [], hyperlink: [] },
      assets: { block: assets, hyperlink: [] },
    },
  };
};
