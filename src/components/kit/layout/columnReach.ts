import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';

import { COLUMN_WIDTH } from './column';

/** Whether what is drawn stands in the column of a page. */
export const InColumnContext = createContext(false);

/** Points from there to the edge of the screen: a row that scrolls sideways would end in mid-page. */
export function useColumnReach(): number {
  const { width } = useWindowDimensions();
  return useContext(InColumnContext) ? Math.max(0, (width - COLUMN_WIDTH) / 2) : 0;
}
