/*
 * Draws the padded white card that the parts of a step sit in. The ref goes to the outer view, so
 * a page can scroll to the card, and extra classes follow the card's own.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';

import type { PagePart } from '@/components/frames/pageScrolling';
import { tailwind } from '@/components/kit/style';

interface Props {
  ref?: Ref<PagePart>;
  children: ReactNode;
  classes?: string;
}

/** A white card in a step. */
export const Section = ({ ref, children, classes = '' }: Props) => (
  <View ref={ref} style={tailwind(`p-4 bg-white rounded-md shadow-sm ${classes}`)}>
    {children}
  </View>
);
