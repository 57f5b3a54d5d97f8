/*
 * Shows the closing message once a visitor has joined the waitlist, with a single button below it.
 * It keeps no state and sends no request: a press just calls `onClose`, so what happens next is up
 * to the parent.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { Message } from './sectionParts';

export const OnTheListSection = ({ onClose }: { onClose: () => void }) => (
  <View style={tailwind('gap-3')}>
    <Message
      picture={<Celebration width={220} />}
      title={translate('availabilityCheck.on_the_list.title')}
      description={translate('availabilityCheck.on_the_list.description')}
    />
    <ButtonWithLogAnalyticsOnPress testID="on-the-list" isFullLength onPress={onClose}>
      {translate('availabilityCheck.on_the_list.button')}
    </ButtonWithLogAnalyticsOnPress>
  </View>
);
