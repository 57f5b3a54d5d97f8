/*
 * Centres a bold title across the full width; `flex-shrink` lets a long one wrap instead of
 * running over the edges.
 */
import { View } from 'react-native';

import { tailwind } from '../style';
import { TitleText } from './TitleText';

/** The centred heading that opens a page. */
export function Headingtext({ text = '' }: { text?: string }) {
  return (
    <View style={tailwind('w-full flex-row justify-center mt-2')}>
      <TitleText text={text} classes="text-xl text-center flex-shrink" role="heading" />
    </View>
  );
}
