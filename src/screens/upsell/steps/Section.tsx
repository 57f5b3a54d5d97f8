import type { ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';

/** A white card in a step. */
export const Section = ({ children, classes = '' }: { children: ReactNode; classes?: string }) => (
  <View style={tailwind(`p-4 bg-white rounded-md shadow-sm ${classes}`)}>{children}</View>
);
