/*
 * Builds the single list of product tags served for the page code "mealkit", where each tag pairs
 * its key with its title in both languages, a type that decides its place, and a theme that is
 * null without a colour.
 */
import { TAGS, type Tag } from '../../catalogue/tags.ts';
import { localised, type Entry } from '../entry.ts';

const COLOURS = {
  teal: { name: 'teal', backgroundColor: '#00636B', textColor: '#FFFFFF' },
  pomegranate: { name: 'pomegranate', backgroundColor: '#B3203F', textColor: '#FFFFFF' },
  peach: { name: 'peach', backgroundColor: '#FFE0C7', textColor: '#4A2F1B' },
  lychee: { name: 'lychee', backgroundColor: '#FBE6DF', textColor: '#4A2F1B' },
  mint: { name: 'mint', backgroundColor: '#CBE8E9', textColor: '#0B4652' },
};

/** "Super" tags stand on the picture, "Highlighted" ones are pills, "Regular" ones plain text. */
const tag = (
  type: 'Super' | 'Highlighted' | 'Regular',
  word: Tag,
  colours: keyof typeof COLOURS | null = null,
): Entry => ({
  productTagName: word,
  title: localised(TAGS[word]),
  type,
  description: null,
  theme: colours && COLOURS[colours],
});

/**
 * The tags stand here as a bare array; readField filters and cuts it and adds the total, because
 * the schema's type for `listCollection` ends in "Collection". The order here is the order of the
 * answer.
 */
export const productTagLists: Entry[] = [
  {
    pageCode: 'mealkit',
    listCollection: [
      tag('Super', 'new', 'teal'),
      tag('Super', 'chefs-choice', 'pomegranate'),
      tag('Super', 'premium', 'pomegranate'),
      tag('Super', 'in-season', 'teal'),
      tag('Highlighted', 'high-protein', 'mint'),
      tag('Highlighted', 'carb-wise', 'mint'),
      tag('Highlighted', 'family-friendly', 'peach'),
      tag('Highlighted', 'spicy', 'lychee'),
      tag('Regular', 'one-pot'),
      tag('Regular', 'vegetarian'),
      tag('Regular', 'freezes-well'),
      tag('Regular', 'made-in-canada'),
    ],
  },
];
