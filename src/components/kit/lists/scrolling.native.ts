/** On a phone, scrolling areas, sheets and other gestures settle which of them takes a touch. */
export {
  FlatList,
  GestureHandlerRootView as GestureRoot,
  ScrollView,
} from 'react-native-gesture-handler';
