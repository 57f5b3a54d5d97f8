import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gleam } from './Gleam';
import { getColor } from '../style';

/**
 * A grey shape with a gleam passing over it, in the place of what is being loaded. Its size, corners
 * and margins are the style's.
 */
export const Shimmer = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View aria-hidden style={[styles.shape, style]}>
    <Gleam style={styles.gleam} />
  </View>
);

const styles = StyleSheet.create({
  shape: { overflow: 'hidden', backgroundColor: getColor('grey') },
  gleam: {
    backgroundImage:
      'linear-gradient(90deg, rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.6), rgba(255, 255, 255, 0))',
  },
});
