import { View } from 'react-native';

import { CreditCardStatusBanner } from '@/components/frames/CreditCardStatusBanner';
import { tailwind } from '@/components/kit/style';

/** The page's frame shows this warning only where it scrolls by itself; the menu does its own. */
export const CardWarning = () => (
  // The banner's margin moves above it, and without a banner nothing is left of either.
  <View style={tailwind('px-4 pt-2 -mb-2')}>
    <CreditCardStatusBanner />
  </View>
);
