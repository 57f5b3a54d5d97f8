import { decode } from 'html-entities';

/** The plain words of a text that was written for the web. Some of those were escaped twice. */
export const replaceTextHTMLEntities = (text: string): string =>
  decode(decode(text)).replace(/<.*?>/g, '');
