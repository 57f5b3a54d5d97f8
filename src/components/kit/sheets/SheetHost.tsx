import { createContext, Fragment, useMemo, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '../style';
import { useInert } from '../overlays/useInert';

interface Layer {
  content: ReactNode;
  /** What lies beneath can't be used meanwhile. */
  isBlocking: boolean;
}

interface Host {
  show: (id: string, layer: Layer) => void;
  remove: (id: string) => void;
}

export const SheetHostContext = createContext<Host | undefined>(undefined);

/**
 * Where modal sheets are drawn: over everything that stands in it, header and tab bar included,
 * wherever on the screen their owner is.
 */
export function SheetHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<ReadonlyMap<string, Layer>>(new Map());
  const host = useMemo<Host>(
    () => ({
      show: (id, layer) => setLayers((shown) => new Map(shown).set(id, layer)),
      remove: (id) =>
        setLayers((shown) => new Map([...shown].filter(([shownId]) => shownId !== id))),
    }),
    [],
  );
  const isBlocked = [...layers.values()].some((layer) => layer.isBlocking);
  const beneath = useInert(isBlocked);
  return (
    <SheetHostContext value={host}>
      <View
        ref={beneath}
        importantForAccessibility={isBlocked ? 'no-hide-descendants' : 'auto'}
        style={tailwind('flex-1')}
      >
        {children}
      </View>
      {[...layers].map(([id, { content }]) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </SheetHostContext>
  );
}
