/** What scrolls on a phone settles with sheets and other gestures who takes a touch. */
export {
  FlatList,
  GestureHandlerRootView as GestureRoot,
  ScrollView,
} from 'react-native-gesture-handler';
