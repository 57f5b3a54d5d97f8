/*
 * Draws five stars as a radio group that keeps no state: the parent holds the rating, and a press
 * hands the number of the star to onRate.
 */
import Star from 'lucide-react-native/icons/star';
import { View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { ANSWERS_AT_ONCE, pressedBySpace } from '@/components/kit/buttons/pressProps';
import { getColor, tailwind } from '@/components/kit/style';
import translate from '@/i18n';

interface Props {
  /** Of what is rated, for screen readers. */
  name: string;
  /**
   * Left out before the first rating. It then counts as 0, so no star is lit and no radio is
   * checked.
   */
  rating?: number;
  onRate: (rating: number) => void;
}

const STARS = [1, 2, 3, 4, 5];
/**
 * Stars up to the rating are lit, but only the one equal to it is checked: a rating of 3 lights 1,
 * 2 and 3 and checks 3.
 */
const LIT = { fill: '#FFB81C', color: '#C98500' };
const UNLIT = { fill: getColor('gray-100'), color: getColor('grey-medium') };

export const Stars = ({ name, rating = 0, onRate }: Props) => (
  <View role="radiogroup" aria-label={name} style={tailwind('flex-row justify-center')}>
    {STARS.map((stars) => (
      <Pressable
        key={stars}
        role="radio"
        aria-checked={stars === rating}
        aria-label={translate('ratings.stars', { count: stars, rating: stars })}
        onPress={() => onRate(stars)}
        {...pressedBySpace(() => onRate(stars))}
        {...ANSWERS_AT_ONCE}
        style={tailwind('w-13 h-12 items-center justify-center')}
      >
        <Star size={34} strokeWidth={1.25} {...(stars <= rating ? LIT : UNLIT)} />
      </Pressable>
    ))}
  </View>
);
