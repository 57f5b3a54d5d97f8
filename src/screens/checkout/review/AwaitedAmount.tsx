import { View } from 'react-native';

import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

/** A row of the bill whose amount has not come yet. */
export const AwaitedAmount = ({ label }: { label: string }) => (
  <View style={tailwind('flex-row items-center justify-between my-1')}>
    <BaseText text={label} classes="text-sm" />
    <TextItemSkeleton width={70} />
  </View>
);
