import { View, type ViewProps } from 'react-native';

import translate from '@/i18n';

/** Tells a screen reader that what stands here is on its way. */
export const Busy = (props: ViewProps) => (
  <View
    accessible
    role="progressbar"
    aria-busy
    aria-label={translate('accessibility.loading')}
    {...props}
  />
);
