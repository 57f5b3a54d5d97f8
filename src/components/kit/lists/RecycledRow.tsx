import { useImperativeHandle, useLayoutEffect, useRef, type ComponentRef, type Ref } from 'react';
import { Platform, View, type ViewProps } from 'react-native';

import { notePlace } from './pageOrder';

type Box = ComponentRef<typeof View>;

interface Props extends ViewProps {
  /** Its place in the list. */
  index: number;
  ref?: Ref<Box | null>;
}

function OrderedRow({ index, ref, ...view }: Props) {
  const row = useRef<Box>(null);
  useImperativeHandle<Box | null, Box | null>(ref, () => row.current, []);
  useLayoutEffect(() => {
    if (row.current instanceof HTMLElement) notePlace(row.current, index);
  }, [index]);
  return <View {...view} ref={row} />;
}

/**
 * The `CellRendererComponent` of a FlashList whose rows are reached in the order of the list. A
 * phone's screen reader goes by where a row stands on the screen, so the list's own will do there.
 */
export const RecycledRow = Platform.OS === 'web' ? OrderedRow : undefined;
