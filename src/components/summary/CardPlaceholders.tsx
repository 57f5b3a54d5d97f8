import { View } from 'react-native';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';

/** Stands for a carousel whose cards are on their way. */
export const CardPlaceholders = ({ height }: { height: number }) => (
  <View
    role="progressbar"
    aria-label={translate('accessibility.loading')}
    style={tailwind('flex-row gap-3 -mr-4 overflow-hidden')}
  >
    <BoxSkeleton width={240} height={height} />
    <BoxSkeleton width={240} height={height} />
  </View>
);
