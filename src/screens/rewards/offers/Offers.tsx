/*
 * Chooses between a failure notice, a placeholder and the cards, from two sources: the page
 * content in `rewardsReducer` and the customer's promotions. Failure is checked before waiting, so
 * one failed source brings the notice even while the other is on its way. Once both are settled,
 * the entries that are `UpsellTile` go to `RewardsCard`, which may still render nothing.
 */
import { View } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useRewardsNavigation } from '@/hooks/navigation';
import { useUserPromotions } from '@/hooks/promotions';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { dynamicPageQuery, type UpsellTile } from '@/services/content';
import { STATES } from '@/state/contract';
import { fetchRewardsContent } from '@/state/rewards/actions';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';
import { RewardsCard } from './RewardsCard';
import { RewardsScreenSkeleton } from './RewardsScreenSkeleton';

/**
 * A code other than 'unified-referral' leads to 'ShareWithFriends', so 'reward-freebox' and
 * 'reward-giveget' both end there.
 */
const getScreenName = (code: UpsellTile['code']) =>
  code === 'unified-referral' ? 'UnifiedReferral' : 'ShareWithFriends';

/** What a subscriber can give to friends. */
export function Offers() {
  const dispatch = useAppDispatch();
  const openRewards = useRewardsNavigation();
  const { userPromotions, promotionsState, fetchUserPromotions } = useUserPromotions();
  const { state, rewards, pageHeader, pageDescription } = useAppSelector(
    (root) => root.rewardsReducer,
  );
  // Consulted only while `promotionsState` is falsy; once the promotions have a state, that alone
  // decides.
  const hasUserFailed = useAppSelector(selectHasUserFailed);
  // Content that is already here outlives a failed second read.
  const lacksPage = !rewards && state === STATES.ERROR;
  // Without them the cards would promise amounts that they cannot name.
  const lacksPromotions =
    !userPromotions && (promotionsState ? promotionsState === STATES.ERROR : hasUserFailed);

  if (lacksPage || lacksPromotions) {
    // Asks again only for what failed, so a part that has arrived is not fetched twice.
    const retry = () => {
      if (lacksPage) dispatch(fetchRewardsContent(dynamicPageQuery('app-rewards-screen')));
      if (lacksPromotions) fetchUserPromotions();
    };
    return <LoadFailure onRetry={retry} />;
  }
  // A start brings back the customer, but neither of these.
  if (!userPromotions || (!rewards && state !== STATES.SUCCESS)) return <RewardsScreenSkeleton />;
  // `rewards` may still be missing after a success, hence the `?.` below: the header then stands
  // alone. The index in the key keeps two tiles with the same code apart.
  return (
    <View style={tailwind('gap-4 px-2 pt-4 pb-2')}>
      <View style={tailwind('gap-1 mb-1')}>
        <TitleText role="heading" text={pageHeader} classes="text-xl text-center" />
        <BaseText text={pageDescription} classes="text-sm text-grey-dark text-center" />
      </View>
      {rewards
        ?.filter((entry) => entry.__typename === 'UpsellTile')
        .map((tile, index) => (
          <RewardsCard
            key={`${index}-${tile.code}`}
            rewardsType={tile}
            userPromotions={userPromotions}
            handleOnCTAPress={(code) => openRewards(getScreenName(code))}
          />
        ))}
    </View>
  );
}
