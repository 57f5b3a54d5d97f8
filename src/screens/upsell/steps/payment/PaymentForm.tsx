import { StripeCard, type StripeCardProps } from '@/components/payment/StripeCard';
import { ExistingCard } from '@/components/plans/subscribing/ExistingCard';
import { useAppSelector } from '@/hooks/store';
import { PaymentInfoSkeleton } from './skeletons';
import type { CardEntry } from './useCardEntry';

interface Props extends Pick<
  StripeCardProps,
  'noNativePaySupport' | 'isAccordionExpanded' | 'paymentButtonDisabled' | 'onPaymentSuccess'
> {
  entry: CardEntry;
  onEditPress: () => void;
  onCancel: () => void;
}

/** The card on file, or the fields for a new one. */
export function PaymentForm({ entry, onEditPress, onCancel, ...form }: Props) {
  const last4 = useAppSelector((state) => state.paymentReducer.paymentInfo?.last4digits);
  if (entry === 'lookingUp') return <PaymentInfoSkeleton classes="mt-3" />;
  if (entry === 'open' || !last4) {
    return <StripeCard {...form} showCancelButton={!!last4} onClose={onCancel} />;
  }
  return (
    <ExistingCard
      isEditable
      cardNumber={`**** **** **** ${last4}`}
      classes="mt-3"
      onEditPress={onEditPress}
    />
  );
}
