/*
 * Stacks two pictures of the same shape in one frame: a dish from the content service, and below
 * it a drawing of the box. The plan's code finds the dish, while isHeatEat drops the dish and
 * swaps the box for a ready meal.
 */
import { View } from 'react-native';
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { ContentPicture } from '@/components/content/ContentPicture';
import { Leaf, MealBox, PAINT, Scene, Tomato } from '@/components/kit/drawings/food';
import { tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { isSameCode } from '@/utilities/text';

interface Props {
  planCode?: string;
  isHeatEat: boolean;
}

/**
 * Used for both halves, so they match: a width of 100 gives a height of 60.
 */
const PICTURE = { width: '100%', aspectRatio: 5 / 3 } as const;

/** A dish of the plan above the box in which it comes. A dish that is still awaited has its place. */
export function PlanPictures({ planCode, isHeatEat }: Props) {
  // Undefined means that the content has not arrived, which is different from a collection without
  // a fitting card.
  const cards = useAppSelector(({ cmsReducer }) => cmsReducer.reactivation?.planCardCollection);
  // The first card with the plan's code wins, and it may have no image.
  const dish = itemsOf(cards).find(({ planId }) => isSameCode(planId, planCode))?.image;
  // Before the cards arrive the place is kept; afterwards it stays only if the image has a URL. A
  // ready meal has no dish in either case.
  const hasDish = !isHeatEat && (!cards || !!dish?.url);
  return (
    <View style={tailwind('w-2/5 self-start border border-grey rounded-md overflow-hidden')}>
      {hasDish && <ContentPicture picture={dish} styles={PICTURE} />}
      <View style={[PICTURE, tailwind('items-center justify-center bg-teal-lightest')]}>
        <Scene width={92}>
          {isHeatEat ? <ReadyMeal /> : <MealBox x={100} y={148} scale={0.82} />}
        </Scene>
      </View>
    </View>
  );
}

/**
 * Later shapes cover earlier ones, so the tray and its rim come last. The bread reaches from y 68
 * to 124, but the rim starts at 94 and hides the rest, which makes the food lie in the tray.
 */
const ReadyMeal = () => (
  <>
    <Path
      d="M72 52c-10-12 10-18 0-32M100 46c-10-12 10-18 0-32M128 52c-10-12 10-18 0-32"
      stroke={PAINT.teal}
      strokeWidth={4}
      strokeLinecap="round"
      fill="none"
    />
    <Ellipse cx={84} cy={96} rx={46} ry={28} fill={PAINT.bread} />
    <Leaf x={148} y={90} rotation={40} scale={0.7} />
    <Tomato x={124} y={88} scale={0.9} />
    <Circle cx={70} cy={84} r={5} fill={PAINT.leaf} />
    <Circle cx={90} cy={80} r={5} fill={PAINT.carrot} />
    <Path d="M26 100h148l-12 36a10 10 0 0 1-9 6H47a10 10 0 0 1-9-6Z" fill={PAINT.ink} />
    <Rect x={18} y={94} width={164} height={10} rx={5} fill={PAINT.teal} />
  </>
);
