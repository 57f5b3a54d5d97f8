/*
 * Lays a number over its parent's corner without taking room in the layout. Zero is drawn like
 * other numbers, so a caller that wants no badge must leave it out.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

const SMALL = { fontSize: 11, lineHeight: 15 };

/** A number in the upper right corner of a button. */
export const CountBadge = ({ count }: { count: number }) => (
  <View
    style={tailwind(
      'absolute top-0 right-0 items-center justify-center min-w-5.5 min-h-5.5 px-1 ' +
        'bg-teal rounded-full border-2 border-white',
    )}
  >
    <TitleText testID="cart-button__quantity" text={count} classes="text-white" styles={SMALL} />
  </View>
);
