/*
 * Pads a card's rows to suit the size that ProductCard provides through SizeContext.
 */
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { SizeContext, type CardSize } from './sizes';

interface Props {
  children?: ReactNode;
  isStacked?: boolean;
}

const CLASSES: Record<CardSize, string> = {
  XS: 'flex-1 justify-center p-3 overflow-hidden',
  SM: 'flex-grow px-2.5 pt-2.5',
  MD: 'flex-grow px-3 pt-3',
  LG: 'flex-grow px-4 pt-3',
  CATEGORY: 'flex-grow justify-around p-3',
};

/** The rows of a card, in the room that its picture leaves. */
export function ProductCardDetails({ children, isStacked = false }: Props) {
  // Outside a ProductCard this is the context's default, MD. isStacked goes before the size, so a
  // stacked XS card skips the centred, clipped XS style.
  const size = useContext(SizeContext);
  return <View style={tailwind(isStacked ? 'px-1 pt-2' : CLASSES[size])}>{children}</View>;
}
