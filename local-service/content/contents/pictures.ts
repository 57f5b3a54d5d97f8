/*
 * Holds two ready-made picture entries, built once and shared by the pages that import them.
 */
import { picture } from '../parts.ts';

/** Pictures that several pages show. */
export const bibimbap = picture('products/beef-bibimbap', 'Beef bibimbap', 'Bibimbap au bœuf');
export const shakshuka = picture(
  'products/shakshuka',
  'A shakshuka to share',
  'Une chakchouka à partager',
);
