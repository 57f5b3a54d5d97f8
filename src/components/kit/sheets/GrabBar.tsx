import { View } from 'react-native';

import { tailwind } from '../style';

/** Says that the sheet can be dragged. */
export const GrabBar = () => (
  <View style={tailwind('absolute top-0 left-0 right-0 items-center pt-4')} pointerEvents="none">
    <View style={tailwind('w-10 h-1 rounded-full bg-grey-medium')} />
  </View>
);
