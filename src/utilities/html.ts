import { decode } from 'html-entities';

const END_OF_LINE = /<(br|\/(p|li|div|h\d))\b.*?>/gi;

/** The plain words of a text that was written for the web. Some of those were escaped twice. */
export const replaceTextHTMLEntities = (text: string): string =>
  decode(decode(text)).replace(END_OF_LINE, '\n').replace(/<.*?>/g, '').trim();
