import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';

interface Props {
  width: number;
  color: string;
}

/** The two strokes over a skipped week. The date between them stays readable. */
export function DateCardCrossout({ width, color }: Props) {
  const stroke = {
    position: 'absolute',
    width,
    height: 1,
    backgroundColor: color,
    transform: [{ rotate: '-40deg' }],
  } as const;
  // Turned about its middle, a stroke ends in the corner when it lies this far from the edge.
  const inset = width * 0.3;
  return (
    <View testID="date-card-crossout" pointerEvents="none" style={tailwind('absolute inset-0')}>
      <View style={[stroke, { top: inset, right: -width * 0.1 }]} />
      <View style={[stroke, { bottom: inset, left: -width * 0.1 }]} />
    </View>
  );
}
