import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { Platform, Text } from 'react-native';

import { PAGE_NAME } from '@/components/kit/text/headings';

interface Props {
  options: NativeStackNavigationOptions;
  children: ReactNode;
}

/** Around each page. Where no header shows its name, who hears it in a browser gets it all the same. */
export const pageLayout = ({ options: { title, headerTitle }, children }: Props) => (
  <>
    {Platform.OS === 'web' && !!title && !headerTitle && (
      <Text {...PAGE_NAME} style={UNSEEN}>
        {title}
      </Text>
    )}
    {children}
  </>
);

const UNSEEN = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  opacity: 0,
} as const;
