/*
 * Lays out one card with the two sharing sections and, beneath them, a sign of how the promotions
 * are coming along. The sections are mounted whatever that state is, and what they show is their
 * own affair. Only the placeholder and the failure notice depend on it here, and the notice can
 * ask for the promotions again.
 */
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { TitleText } from '@/components/kit/text/TitleText';
import { useUserPromotions } from '@/hooks/promotions';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { FreeBoxSection } from './sharing/FreeBoxSection';
import { GiveAndGetSection } from './sharing/GiveAndGetSection';

/** Free boxes to send, and the link that gives and earns. */
export function ShareWithFriendsScreen() {
  const { userPromotions, promotionsState, fetchUserPromotions } = useUserPromotions();
  // Undefined once there are promotions, so neither sign shows: a second read that fails after a
  // first success leaves the card as it was.
  const missing = userPromotions ? undefined : promotionsState;
  return (
    <SecondaryPage
      hasTabs
      testID="share-with-friends-screen"
      title={translate('shareWithFriendsScreen.title')}
    >
      <Card classes="gap-5 py-5" classesContainer="border border-grey">
        <TitleText
          role="heading"
          text={translate('shareWithFriendsScreen.subtitle')}
          classes="text-xl text-teal"
        />
        <FreeBoxSection />
        <GiveAndGetSection />
        {missing === STATES.FETCHING && <BoxSkeleton />}
        {missing === STATES.ERROR && <LoadFailure onRetry={fetchUserPromotions} />}
      </Card>
    </SecondaryPage>
  );
}
