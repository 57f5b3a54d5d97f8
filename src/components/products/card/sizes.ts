import { createContext } from 'react';

export const CARDVARIANTS = {
  /** A line of an order or a delivery. */
  XS: 'XS',
  /** Half a row of a grid. */
  SM: 'SM',
  /** A carousel's. */
  MD: 'MD',
  /** The menu's, from edge to edge. */
  LG: 'LG',
  /** A tile that stands for a whole category. */
  CATEGORY: 'CATEGORY',
} as const;

export type CardSize = keyof typeof CARDVARIANTS;

/** The size of the card that a part stands in. */
export const SizeContext = createContext<CardSize>(CARDVARIANTS.MD);
