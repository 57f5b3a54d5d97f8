import { useEffect, useEffectEvent } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { ExistingCard } from '@/components/plans/subscribing/ExistingCard';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';

/** At a start only a subscriber's card is read, so this block reads that of who comes back. */
export function CardOnFile({ onEditPress }: { onEditPress: () => void }) {
  const userId = useCurrentUserId();
  const digits = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  // Reactivate reads it too, and may have found out since that there is none.
  const isUnread = useAppSelector((state) => state.paymentReducer.state === STATES.ERROR);
  const reading = useRequest();

  const read = () => {
    if (userId) void reading.send(fetchUserCard(userId));
  };
  const readIfUnknown = useEffectEvent(() => {
    if (!digits) read();
  });
  useEffect(() => readIfUnknown(), [userId]);

  if (!digits && reading.isPending) {
    return (
      <Busy>
        <BoxSkeleton height={120} />
      </Busy>
    );
  }
  return (
    <SummaryCard>
      {!digits && reading.error && isUnread ? (
        <LoadFailure title={translate('reactivation.cardFailed')} onRetry={read} />
      ) : (
        <ExistingCard
          cardNumber={digits && `**** **** **** ${digits}`}
          textClasses="text-sm"
          classes="-mt-2"
          isEditable
          onEditPress={onEditPress}
        />
      )}
    </SummaryCard>
  );
}
