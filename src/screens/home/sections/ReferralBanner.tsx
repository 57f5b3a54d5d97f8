import { useState } from 'react';

import { useIsContentAwaited } from '@/components/content/useIsContentAwaited';
import { useShareWithFriends } from '@/components/content/useShareWithFriends';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useCardExpiry } from '@/hooks/cardExpiry';
import { useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useRewardsNavigation } from '@/hooks/navigation';
import { useAppSelector } from '@/hooks/store';
import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { selectIsInvited } from '../selectors';

interface Props {
  areOffersKnown: boolean;
  /** The week whose discount sheet is open. */
  discountDate?: string;
}

/** Invites to share. Closed, it stays away until it has once had no reason to show. */
export function ReferralBanner({ areOffersKnown, discountDate }: Props) {
  const { title, description } = useShareWithFriends();
  const hasWords = !!title || !!description;
  const areWordsAwaited = useIsContentAwaited('shareWithFriends');
  const openInRewards = useRewardsNavigation();
  const isOffered = useIsOffered();
  // After a first sign-in nothing is remembered. Most customers are invited.
  const wasOffered = useAppSelector(
    (state) => state.deliveryReducer.homeBanners?.hasInvitation ?? true,
  );
  const card = useCardExpiry();
  const isCardGood = !card?.isExpired && !card?.isExpiringSoon;
  const isBehindDiscount = !!Number(useOrdersWithCouponDetails(discountDate).currentDiscount);
  const [closed, setClosed] = useState<'no' | 'yes' | 'untilItReturns'>('no');

  const isShown = isOffered && !isBehindDiscount;
  if (closed === 'yes' && !isShown) setClosed('untilItReturns');
  if (closed === 'untilItReturns' && isShown) setClosed('no');
  if (closed !== 'no' || !(hasWords || areWordsAwaited)) return null;

  const look = {
    type: TYPES.INFO,
    title,
    desc: description,
    showCloseButton: true,
    alertStyleClasses: 'rounded-md',
  };
  if (isShown && hasWords) {
    return (
      <Alert
        {...look}
        testID="rewards-banner-link"
        onPress={() => openInRewards('UnifiedReferral')}
        onClose={() => setClosed('yes')}
      />
    );
  }
  // The warning about the card takes its place.
  if (!isOffered && (areOffersKnown || !wasOffered || !isCardGood)) return null;
  return (
    // Behind the discount sheet it stays in sight.
    <KeptRoom isSeen={isOffered && hasWords}>
      {/* Its words may be on their way too: a title and two lines. */}
      <Alert {...look} title={title ?? ' '} desc={description ?? ' \n '} />
    </KeptRoom>
  );
}

/** Every load of the customer reads the coupon again. The banner does not blink for that. */
function useIsOffered(): boolean {
  const verdict = useAppSelector(selectIsInvited);
  const [lastVerdict, setLastVerdict] = useState(!!verdict);
  if (verdict !== undefined && verdict !== lastVerdict) setLastVerdict(verdict);
  return verdict ?? lastVerdict;
}
