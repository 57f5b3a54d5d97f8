/*
 * Stacks three sections on a page and lays confetti over it after a sending. The first section
 * reports through `onSent`, which raises the flag that mounts the confetti. Its `onEnd` lowers the
 * flag again, so that the next sending can mount it afresh.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { Confetti } from './referral/Confetti';
import { UnifiedReferralPreviousInvitesSection } from './referral/UnifiedReferralPreviousInvitesSection';
import { UnifiedReferralSection } from './referral/UnifiedReferralSection';
import { UnifiedRewardsCreditsSection } from './referral/UnifiedRewardsCreditsSection';

/** Invites friends and shows what came of it. `rewardsMiddleware` loads it at every visit. */
export function UnifiedReferralScreen() {
  // A second sending during the fall sets true over true: the confetti stays mounted and ends at
  // its first time.
  const [isCelebrating, setIsCelebrating] = useState(false);
  return (
    <View style={tailwind('flex-1')}>
      <SecondaryPage
        hasTabs
        testID="unified-referral-screen"
        title={translate('unifiedRewardsScreen.title')}
      >
        <UnifiedReferralSection onSent={() => setIsCelebrating(true)} />
        <UnifiedRewardsCreditsSection />
        <UnifiedReferralPreviousInvitesSection />
      </SecondaryPage>
      {isCelebrating && <Confetti onEnd={() => setIsCelebrating(false)} />}
    </View>
  );
}
