import { text, type Entry, type Value } from '../entry.ts';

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
  word: string,
  title: Value,
  colours: keyof typeof COLOURS | null = null,
): Entry => ({
  productTagName: word,
  title,
  type,
  description: null,
  theme: colours && COLOURS[colours],
});

export const productTagLists: Entry[] = [
  {
    pageCode: 'mealkit',
    listCollection: [
      tag('Super', 'new', text('New', 'Nouveau'), 'teal'),
      tag('Super', 'chefs-choice', text('Chef’s choice', 'Choix du chef'), 'pomegranate'),
      tag('Super', 'premium', text('Premium', 'Prestige'), 'pomegranate'),
      tag('Super', 'in-season', text('In season', 'En saison'), 'teal'),
      tag('Highlighted', 'high-protein', text('High protein', 'Riche en protéines'), 'mint'),
      tag('Highlighted', 'carb-wise', text('Carb-wise', 'Faible en glucides'), 'mint'),
      tag('Highlighted', 'family-friendly', text('Family-friendly', 'Pour la famille'), 'peach'),
      tag('Highlighted', 'spicy', text('Spicy', 'Piquant'), 'lychee'),
      tag('Regular', 'one-pot', text('One pot', 'Tout-en-un')),
      tag('Regular', 'vegetarian', text('Vegetarian', 'Végétarien')),
      tag('Regular', 'freezes-well', text('Freezes well', 'Se congèle')),
      tag('Regular', 'made-in-canada', text('Made in Canada', 'Fait au Canada')),
    ],
  },
];
