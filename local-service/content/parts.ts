import { text, type Entry, type Value } from './entry.ts';

/** A picture, by its path below "/images/". See pictures/drawPicture.ts for what a path shows. */
export const picture = (path: string, english: string, french: string): Entry => ({
  sys: { id: `picture-${path.replace(/\W+/g, '-')}` },
  title: text(english, french),
  description: text(english, french),
  fileName: `${path.split('/').pop()}.jpg`,
  url: `/images/${path}.jpg`,
});

/** A small drawing beside a text, which says it all. */
export const icon = (emoji: string): Entry => ({
  sys: { id: `icon-${emoji}` },
  title: emoji,
  fileName: `${emoji}.svg`,
  url: `/images/icons/${emoji}.svg`,
});

/** A page of the web site, which has its own name in each language. */
export const webPage = (english: string, french: string): Value =>
  text(`/web/${english}`, `/web/fr-CA/${french}`);

export const link = (
  id: string,
  words: Value,
  url: Value,
  drawing: Entry | null = null,
): Entry => ({
  __typename: 'Link',
  sys: { id: `link-${id}` },
  text: words,
  url,
  icon: drawing,
  openInNewWindow: false,
});
