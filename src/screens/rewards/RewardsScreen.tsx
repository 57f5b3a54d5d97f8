import { KnownCustomer } from '@/components/content/KnownCustomer';
import { PlanInvitation } from '@/components/content/PlanInvitation';
import { MainPage } from '@/components/frames/MainPage';
import { useUserPromotions } from '@/hooks/promotions';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useIsUserFetching } from '@/hooks/user';
import { STATES } from '@/state/contract';
import { Offers } from './offers/Offers';
import { RewardsScreenSkeleton } from './offers/RewardsScreenSkeleton';

/** The offers of the referral programme; for those without a plan, the way to one. */
export function RewardsScreen() {
  const { userPromotions, promotionsState } = useUserPromotions();
  const isUserFetching = useIsUserFetching();
  const isSubscriber = useHasActiveFlexSubscription();
  return (
    <MainPage
      testID="rewards-screen"
      isFullWidth
      showCCExpiry
      classes={isSubscriber ? 'bg-grey-light' : ''}
      scrollViewContentContainerStyles="px-4 pt-2"
      skeleton={<RewardsScreenSkeleton />}
      // What is there stays while it is read again, which takes long on a bad line. The invitation to a plan has no
      // need of the promotions.
      showSkeleton={
        !userPromotions && (isUserFetching || (isSubscriber && promotionsState === STATES.FETCHING))
      }
    >
      {isSubscriber ? (
        <Offers />
      ) : (
        <KnownCustomer height={260} isAboutPlan>
          <PlanInvitation testID="rewards-screen-no-subscription" classes="px-2 py-4" />
        </KnownCustomer>
      )}
    </MainPage>
  );
}
