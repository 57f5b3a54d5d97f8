import { useIsFocused } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, type ReactNode } from 'react';
import { Platform, Text, View } from 'react-native';

import { tellOfTurn } from '@/components/kit/buttons/restOfPress';
import { useInert } from '@/components/kit/overlays/useInert';
import { SheetHost } from '@/components/kit/sheets/SheetHost';
import { tailwind } from '@/components/kit/style';
import { PAGE_NAME } from '@/components/kit/text/headings';
import { PressCatcher } from './PressCatcher';

interface Props {
  options: NativeStackNavigationOptions;
  children: ReactNode;
}

/** Around each page inside a tab. */
export const pageLayout = (page: Props) => (
  <Reachable>
    <NamedPage {...page} />
  </Reachable>
);

/** Around each page above the tabs, and the tabs: sheets cover all of it, wherever in it they are written. */
export const rootLayout = (page: Props) => (
  <Reachable>
    <SheetHost>
      <NamedPage {...page} />
    </SheetHost>
    <PressCatcher />
  </Reachable>
);

/** Beneath a dialog the page is still drawn, but only the page in front can be reached. */
function Reachable({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  const ref = useInert(!isInFront);
  useEffect(() => tellOfTurn(), [isInFront]);
  return (
    <View ref={ref} style={tailwind('flex-1')}>
      {children}
    </View>
  );
}

/** Names the page for a screen reader in the browser where no header shows its name. */
const NamedPage = ({ options: { title, headerTitle }, children }: Props) => (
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
