/*
 * Shows the message for a postal code without ready-to-eat meals, and two ways on. It holds no
 * state and does no navigation: each button calls its callback, and the overlay that draws it
 * decides what follows.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { VessimoRewardsBoxNoHands } from '@/components/kit/drawings/RewardsBox';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { Message } from './sectionParts';

interface Props {
  /**
   * In the overlay this changes the plan, goes to the first question and closes.
   */
  onViewPlans: () => void;
  /**
   * In the overlay this only swaps the section for the waitlist form, and nothing is sent yet.
   */
  onJoinWaitlist: () => void;
}

/** We deliver meal kits there, but no ready-to-eat meals. */
export const InvalidPostalCodeSection = ({ onViewPlans, onJoinWaitlist }: Props) => (
  <View style={tailwind('gap-3')}>
    <Message
      picture={<VessimoRewardsBoxNoHands width={150} />}
      title={translate('availabilityCheck.not_available.title')}
      description={translate('availabilityCheck.not_available.description')}
    />
    <ButtonWithLogAnalyticsOnPress testID="view-plans" isFullLength onPress={onViewPlans}>
      {translate('availabilityCheck.not_available.viewPlans')}
    </ButtonWithLogAnalyticsOnPress>
    <ButtonWithLogAnalyticsOnPress
      testID="open-waitlist"
      variant="SECONDARY"
      isFullLength
      onPress={onJoinWaitlist}
    >
      {translate('availabilityCheck.not_available.button')}
    </ButtonWithLogAnalyticsOnPress>
  </View>
);
