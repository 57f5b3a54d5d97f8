/*
 * Lays out one box above two text bars, centred, to hold the place of content that is still
 * loading.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { tailwind } from '@/components/kit/style';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';

/** Stands for the picture, the title and the text of the sign-up prompt. */
export function SignupScreenSkeleton() {
  // A short screen gets a box 96 high instead of 200. If its text is zoomed as well, the box is
  // dropped and the bars alone remain.
  const { isShort, hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <View testID="signup-skeleton" style={tailwind('items-center')}>
      {!(isShort && hasActiveZoomText) && (
        <BoxSkeleton height={isShort ? 96 : 200} classes="mb-6 max-w-120" />
      )}
      <TextItemSkeleton width="75%" height={24} borderRadius={4} marginBottom={8} />
      <TextItemSkeleton width="80%" height={20} borderRadius={4} marginBottom={32} />
    </View>
  );
}
