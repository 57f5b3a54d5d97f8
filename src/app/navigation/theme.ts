import { DefaultTheme } from '@react-navigation/native';
import { getColor } from '@/components/kit/style';

/** The navigator draws only what shows of a page before the page itself has drawn anything. */
export const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: getColor('white') },
};
