/**
 * On a phone, scrolling areas, sheets and other gestures settle which of them takes a touch.
 *
 * The library's newer `ScrollView` presses what an iPhone's finger begins to scroll on. From 3.5.1 on it
 * doesn't, and the older one can go.
 */
export {
  FlatList,
  GestureHandlerRootView as GestureRoot,
  LegacyScrollView as ScrollView,
} from 'react-native-gesture-handler';
