/*
 * Draws one row of the invitations: address and status on the left, and on the right what
 * `Outcome` makes of the same referral. A press on the reminder dispatches
 * `sendUserReferralNudge`. The referral's own `state` from the props then decides about the loader
 * over the row, so nothing is held locally.
 */
import Bell from 'lucide-react-native/icons/bell';
import { View } from 'react-native';

import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { Loading } from '@/components/kit/overlays/Loading';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import { useAppDispatch } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import translate, { translateCode } from '@/i18n';
import { sendUserReferralNudge } from '@/state/rewards/referralActions';
import { LEAD_STATUSES, type Referral } from '@/state/rewards/types';

/** An invited friend: how far they have come, and what can be done about it. */
export function PreviousInviteListItem({ index, ...referral }: Referral & { index: number }) {
  const { email, status, state } = referral;
  // A friend who was reminded has not claimed anything yet. A status that we don't know is not shown.
  const shown = status === LEAD_STATUSES.REMINDER_SENT ? LEAD_STATUSES.LEAD : status;
  // The line is drawn above a row, so the first one, with index 0, has none.
  return (
    <View style={tailwind(`flex-row ${index > 0 ? 'border-t border-grey' : ''}`)}>
      <Loading status={state} loaderSize="small">
        <View style={tailwind('flex-row items-center min-h-16 py-2')}>
          <View style={tailwind('w-3/4 pr-2')}>
            <TitleText text={email} numberOfLines={1} classes="text-sm" />
            <BaseText
              text={translateCode('unifiedRewardsScreen', `pendingInvites.status.${shown}`, '')}
              classes="text-grey-dark"
            />
          </View>
          <View style={tailwind('w-1/4 items-center')}>
            <Outcome {...referral} />
          </View>
        </View>
      </Loading>
    </View>
  );
}

/**
 * The order of the checks matters. A placed order is settled first, because its `isNudgeAvailable`
 * can be false as well and it would then read as a reminder that was sent.
 */
function Outcome({ email, status, amount, promotionId, isNudgeAvailable }: Referral) {
  const dispatch = useAppDispatch();
  const userId = useCurrentUserId();
  if (status === LEAD_STATUSES.FIRST_ORDER_PLACED) {
    // An order that earned nothing leaves the cell empty, while 25 reads $25, without decimals.
    if (amount <= 0) return null;
    return <TitleText text={formatMoney(amount, { decimalPlaces: 0 })} classes="text-lg" />;
  }
  // Comes before the status is looked at, so it holds for whatever status is left, also for one
  // that gets no button below.
  if (!isNudgeAvailable) {
    return (
      <BaseText
        text={translate('unifiedRewardsScreen.pendingInvites.reminderSent')}
        classes="text-grey-dark"
      />
    );
  }
  // Only these two can be reminded: a friend with the status SUBSCRIBED gets an empty cell.
  if (status !== LEAD_STATUSES.LEAD && status !== LEAD_STATUSES.PROSPECT) return null;
  // The label names the address, as the visible words are the same in each row and a screen reader
  // could not tell the buttons apart. Without a user id a press does nothing.
  return (
    <TouchableDebounce
      testID="unified-referral-pending-invites__nudge-button"
      aria-label={translate('unifiedRewardsScreen.pendingInvites.remindWhom', { email })}
      onPress={() => userId && dispatch(sendUserReferralNudge(userId, promotionId, email))}
      classes="w-full min-h-11 items-center justify-center"
    >
      <Bell size={18} color={getColor('teal')} />
      <TitleText
        text={translate('unifiedRewardsScreen.pendingInvites.cta')}
        classes="text-xs text-teal underline"
      />
    </TouchableDebounce>
  );
}
