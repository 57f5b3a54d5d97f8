import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import type { CardReading } from '@/components/payment/useCardReading';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { ExistingCard } from './ExistingCard';
import { PaymentInfoSkeleton } from './PaymentInfoSkeleton';

interface Props {
  reading: CardReading;
  /** Opens the card form, even if the card on file can't be read. */
  onEditPress: () => void;
  textClasses?: string;
  classes?: string;
}

/** The card that a subscription would be charged to. */
export function CardOnFile({ reading: { isPending, hasFailed, read }, ...card }: Props) {
  const digits = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  if (isPending) return <PaymentInfoSkeleton classes={card.classes} />;
  return (
    <ExistingCard {...card} isEditable cardNumber={digits && `**** **** **** ${digits}`}>
      {hasFailed && <LoadFailure title={translate('paymentForm.cardFailed')} onRetry={read} />}
    </ExistingCard>
  );
}
