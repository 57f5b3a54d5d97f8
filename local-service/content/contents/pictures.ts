import { picture } from '../parts.ts';

/** Pictures that several pages show. */
export const fullBox = picture(
  'scenes/box-with-tomato-broccoli-carrot-corn',
  'A box of fresh vegetables',
  'Une boîte de légumes frais',
);
export const present = picture(
  'scenes/gift-with-party-and-strawberry',
  'A present among strawberries',
  'Un cadeau parmi les fraises',
);
