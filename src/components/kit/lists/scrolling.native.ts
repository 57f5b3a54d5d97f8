import { createElement, type ComponentProps } from 'react';
import { LegacyScrollView } from 'react-native-gesture-handler';

/**
 * On a phone, scrolling areas, sheets and other gestures settle which of them takes a touch.
 *
 * Both areas are the library's older ones. Up to 3.5.0 the newer `ScrollView` presses what an iPhone's finger
 * begins to scroll on, and on Android a gliding page can't take a touch back from either of the newer ones.
 */
export {
  GestureHandlerRootView as GestureRoot,
  LegacyFlatList as FlatList,
} from 'react-native-gesture-handler';

/** Android tells only a listener that the area glides. Without one, the touch that stops it is a press. */
export const ScrollView = (props: ComponentProps<typeof LegacyScrollView>) =>
  createElement(LegacyScrollView, { onMomentumScrollEnd: () => {}, ...props });
