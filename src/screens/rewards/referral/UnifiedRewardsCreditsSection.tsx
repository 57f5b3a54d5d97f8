/*
 * Shows in an open card what a friend is worth, and under it the amounts received and pending. The
 * worth comes from the promotions and the amounts from `rewardsReducer.credits`, so they can
 * arrive or fail apart. Each part therefore deals with its own absence, and only `Amounts` has a
 * failure notice. Credits are asked for from here only by its retry.
 */
import { View } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { InfoTooltip } from '@/components/kit/overlays/InfoTooltip';
import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import { useUserPromotions } from '@/hooks/promotions';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchVessimoCredits } from '@/state/rewards/referralActions';
import { ExpandibleCard } from './ExpandibleCard';

/** What invitations have earned, and what they still may. */
export function UnifiedRewardsCreditsSection() {
  // Undefined while the promotions are unread, and possibly null or 0 afterwards; these are
  // treated alike below, and the 0 passed on inside `KeptRoom` is a filler, not a known worth.
  const amount = useUserPromotions().userPromotions?.giveget?.get;
  return (
    <ExpandibleCard
      expandedByDefault
      headerText={translate('unifiedRewardsScreen.credits.header')}
      expandedContent={
        <View style={tailwind('gap-1')}>
          <BaseText
            text={translate('unifiedRewardsScreen.credits.description')}
            classes="text-sm"
          />
          {amount ? (
            <WorthOfAFriend amount={amount} />
          ) : (
            // Known a moment later, and without an offer never.
            <KeptRoom isAwaited={false}>
              <WorthOfAFriend amount={0} />
            </KeptRoom>
          )}
          <Amounts />
          <View style={tailwind('flex-row items-center justify-center')}>
            <BaseText
              text={translate('unifiedRewardsScreen.credits.tooltip.title')}
              classes="text-grey-dark"
            />
            <InfoTooltip
              description={translate('unifiedRewardsScreen.credits.tooltip.description')}
            />
          </View>
        </View>
      }
    />
  );
}

/**
 * The amount is formatted before it enters the sentence, so 25 arrives there as $25.00.
 */
const WorthOfAFriend = ({ amount }: { amount: number }) => (
  <BaseText
    text={translate('unifiedRewardsScreen.credits.subtext', { getAmount: formatMoney(amount) })}
    classes="text-grey-dark"
  />
);

/**
 * Shared by both halves, whose `flex-1` gives them equal width; only the first adds the line
 * between them.
 */
const COLUMN = 'flex-1 items-center justify-center px-3';

/**
 * Has three pictures: a notice when reading failed with nothing known, placeholders while nothing
 * is known otherwise, and the figures. `received` alone decides which, and 0 counts as known, so a
 * customer without earnings reads $0.00 and no placeholder.
 */
function Amounts() {
  const dispatch = useAppDispatch();
  const userId = useCurrentUserId();
  // There may be no credits in the store yet; the fields are then all undefined and the
  // placeholders show.
  const { state, received, pending } = useAppSelector((root) => root.rewardsReducer.credits) ?? {};
  // What is known stays while it is read again, and when that fails.
  const isKnown = received !== undefined;
  if (!isKnown && state === STATES.ERROR) {
    return (
      <LoadFailure
        title={translate('unifiedRewardsScreen.credits.failure')}
        onRetry={() => userId && dispatch(fetchVessimoCredits(userId))}
      />
    );
  }
  // The box stays the same while the figures arrive. The label for what was received stands from
  // the start, but the pending half waits as a whole, since its words depend on the amount.
  return (
    <View style={tailwind('flex-row min-h-24 my-2 py-3 rounded-md bg-grey-light')}>
      <View style={tailwind(`${COLUMN} border-r border-grey`)}>
        {isKnown ? (
          <TitleText text={formatMoney(received)} classes="text-2xl text-teal" />
        ) : (
          <TextItemSkeleton marginVertical={8} />
        )}
        <BaseText text={translate('unifiedRewardsScreen.credits.received')} />
      </View>
      <View style={tailwind(COLUMN)}>
        {isKnown ? <Pending amount={pending} /> : <TextItemSkeleton />}
      </View>
    </View>
  );
}

/**
 * 0 and undefined read alike here: a sentence takes the place of the figure. An amount of 12.5
 * reads $12.50 above its label.
 */
const Pending = ({ amount }: { amount?: number }) =>
  amount ? (
    <>
      <TitleText text={formatMoney(amount)} classes="text-2xl text-grey-dark" />
      <BaseText text={translate('unifiedRewardsScreen.credits.pending')} />
    </>
  ) : (
    <BaseText
      text={translate('unifiedRewardsScreen.credits.pendingEmpty')}
      classes="text-grey-dark text-center"
    />
  );
