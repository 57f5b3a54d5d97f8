import { useWindowDimensions } from 'react-native';

/** In points. The picture of a wider one would push its button out of sight. */
const WIDEST_CARD = 500;

/** How many cards stand side by side: as many as on a phone, or more where these would grow too wide. */
export function useCardColumns(onPhone: 1 | 2): number {
  const { width } = useWindowDimensions();
  return Math.max(onPhone, Math.ceil(width / WIDEST_CARD));
}
