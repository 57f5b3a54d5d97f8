/*
 * Lists the invited friends in a card that starts folded. `Invites` takes them from the store's
 * `credits` and renders the rows it has whatever the state. Under them it puts a failure notice, a
 * placeholder or the word that there are none. A request goes out from here only by the retry.
 */
import { View } from 'react-native';

import { VessimoRewardsBoxNoHands } from '@/components/kit/drawings/RewardsBox';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchUserReferrals } from '@/state/rewards/referralActions';
import { ExpandibleCard } from './ExpandibleCard';
import { PreviousInviteListItem } from './PreviousInviteListItem';

/** The friends who were invited so far. */
export const UnifiedReferralPreviousInvitesSection = () => (
  <ExpandibleCard
    headerText={translate('unifiedRewardsScreen.pendingInvites.header')}
    expandedContent={<Invites />}
  />
);

/**
 * Mounted only while the card is unfolded, so the first load of the list can't depend on it.
 */
function Invites() {
  const dispatch = useAppDispatch();
  const userId = useCurrentUserId();
  const { referrals = [], referralsState } =
    useAppSelector((root) => root.rewardsReducer.credits) ?? {};
  // A failure is told below the rows that are known, not instead of them. An empty list counts as
  // no invitations only in `STATES.DEFAULT`; another state, or none yet, gives the placeholder, so
  // that emptiness isn't claimed too early.
  return (
    <>
      {referrals.map((referral, index) => (
        <PreviousInviteListItem key={referral.id} index={index} {...referral} />
      ))}
      {referralsState === STATES.ERROR ? (
        <LoadFailure
          title={translate('unifiedRewardsScreen.pendingInvites.failure')}
          onRetry={() => userId && dispatch(fetchUserReferrals(userId))}
        />
      ) : (
        referrals.length === 0 &&
        (referralsState === STATES.DEFAULT ? <NoInvites /> : <TextItemSkeleton />)
      )}
    </>
  );
}

const NoInvites = () => (
  <View style={tailwind('items-center gap-3 px-4')}>
    <VessimoRewardsBoxNoHands width={140} />
    <BaseText
      text={translate('unifiedRewardsScreen.pendingInvites.description')}
      classes="text-sm text-grey-dark text-center"
    />
  </View>
);
