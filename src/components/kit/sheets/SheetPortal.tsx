import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useId, useLayoutEffect, type ReactNode } from 'react';

import { SheetHostContext } from './SheetHost';

interface Props {
  children: ReactNode;
  isBlocking: boolean;
}

/**
 * Draws its children in the nearest `SheetHost`; without one they stay where they are. Of the
 * contexts below the host, the navigation of the screen goes with them, others don't.
 */
export function SheetPortal({ children, isBlocking }: Props) {
  const host = useContext(SheetHostContext);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const id = useId();
  useLayoutEffect(() => {
    const content = (
      <NavigationRouteContext value={route}>
        <NavigationContext value={navigation}>{children}</NavigationContext>
      </NavigationRouteContext>
    );
    host?.show(id, { content, isBlocking });
  }, [host, id, navigation, route, children, isBlocking]);
  useLayoutEffect(() => () => host?.remove(id), [host, id]);
  return host ? null : children;
}
