/**
 * Types the inner hook of react-native-web that `useLayoutWhileSeen` wraps; the event's target is
 * a DOM element, which can be measured.
 */
declare module 'react-native-web/dist/modules/useElementLayout' {
  import type { RefObject } from 'react';
  import type { LayoutRectangle } from 'react-native';

  export type LayoutListener = (event: {
    nativeEvent: { target: Element; layout: LayoutRectangle };
  }) => void;
  export default function useElementLayout(
    element: RefObject<Element | null>,
    onLayout?: LayoutListener,
  ): void;
}
