/** Browsers settle by themselves what takes a touch: gestures load with the first thing that needs them. */
export { FlatList, ScrollView, View as GestureRoot } from 'react-native';
