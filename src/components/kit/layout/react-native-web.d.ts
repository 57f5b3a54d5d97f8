declare module 'react-native-web/dist/modules/useElementLayout' {
  import type { RefObject } from 'react';

  export type LayoutListener = (event: { nativeEvent: { target: Element } }) => void;
  export default function useElementLayout(
    element: RefObject<Element | null>,
    onLayout?: LayoutListener,
  ): void;
}
