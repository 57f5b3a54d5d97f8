import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Ellipse } from 'react-native-svg';

import { Carrot, Leaf, Lemon, MealBox, PAINT, Tomato } from '@/components/kit/drawings/food';
import { tailwind } from '@/components/kit/style';

/** Lower than this the drawing would be a blot. */
const LEAST_HEIGHT = 90;

/** Dinner at the foot of a page, in the room that is left. Small screens do without. */
export function Groceries() {
  const [height, setHeight] = useState(0);
  return (
    <View
      aria-hidden
      style={tailwind('flex-1 mt-6')}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {height >= LEAST_HEIGHT && (
        <View style={StyleSheet.absoluteFill}>
          <Svg
            width="100%"
            height="100%"
            viewBox="0 -12 320 144"
            preserveAspectRatio="xMidYMax meet"
          >
            <Ellipse cx={160} cy={124} rx={150} ry={7} fill={PAINT.ground} />
            <Leaf x={84} y={98} rotation={-38} scale={0.8} />
            <MealBox x={160} y={125} scale={0.82} />
            <Carrot x={256} y={112} rotation={72} scale={0.9} />
            <Tomato x={62} y={107} scale={0.9} />
            <Tomato x={96} y={110} scale={0.72} />
            <Lemon x={232} y={112} rotation={-12} scale={0.8} />
          </Svg>
        </View>
      )}
    </View>
  );
}
