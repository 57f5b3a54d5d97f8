import Svg, { Rect } from 'react-native-svg';

import { Baguette, Carrot, Leaf, Lemon, MealBox, Tomato } from '@/components/kit/drawings/food';
import { PALETTE } from '@/components/kit/style';

/** A drawing of a box and its ingredients that fills its container. */
export const PlanSummaryBanner = () => (
  <Svg
    width="100%"
    height="100%"
    viewBox="-180 0 360 120"
    preserveAspectRatio="xMidYMid slice"
    aria-hidden
  >
    <Rect x={-180} width={360} height={120} fill={PALETTE.peach} />
    <Leaf x={-158} y={30} rotation={-40} scale={0.8} />
    <Carrot x={-118} y={84} rotation={34} scale={0.9} />
    <Lemon x={-160} y={98} rotation={20} scale={0.8} />
    <Tomato x={-78} y={98} rotation={-14} scale={0.7} />
    <MealBox x={0} y={113} scale={0.66} />
    <Leaf x={86} y={90} rotation={28} scale={0.7} />
    <Tomato x={98} y={30} rotation={16} scale={0.75} />
    <Baguette x={150} y={76} rotation={28} scale={0.9} />
  </Svg>
);
