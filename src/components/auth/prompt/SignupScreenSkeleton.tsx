import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { IS_SHORT, tailwind } from '@/components/kit/style';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';

/** Stands for the picture, the title and the text of the sign-up prompt. */
export const SignupScreenSkeleton = () => (
  <View testID="signup-skeleton" style={tailwind('items-center')}>
    <BoxSkeleton height={IS_SHORT ? 96 : 200} classes="mb-6" />
    <TextItemSkeleton width="75%" height={24} borderRadius={4} marginBottom={8} />
    <TextItemSkeleton width="80%" height={20} borderRadius={4} marginBottom={32} />
  </View>
);
