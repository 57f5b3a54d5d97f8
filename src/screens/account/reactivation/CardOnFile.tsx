/*
 * Shows the card that the customer pays with, or how far the reading of it has come. A placeholder
 * stands in during the reading; afterwards comes either a failure with a retry, which calls `read`
 * again, or the masked number with a link to edit.
 */
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { useCardReading } from '@/components/payment/useCardReading';
import { ExistingCard } from '@/components/plans/subscribing/ExistingCard';
import { SummaryCard } from '@/components/plans/summary/SummaryCard';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';

export function CardOnFile({ onEditPress }: { onEditPress: () => void }) {
  // Undefined while the store holds no card. The mask is added only to existing digits, so it
  // never reads "**** undefined".
  const digits = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  const { isReading, hasFailed, read } = useCardReading();
  if (isReading) {
    return (
      <Busy>
        <BoxSkeleton height={120} />
      </Busy>
    );
  }
  return (
    <SummaryCard>
      {hasFailed ? (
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
