import { Platform, useWindowDimensions } from 'react-native';

/** The phone itself makes texts larger. */
export const textGrowth = 1;

/** Android enlarges letters and lines by different rules. */
export const useHasUnevenGrowth = (): boolean =>
  useWindowDimensions().fontScale > 1 && Platform.OS === 'android';
