/*
 * Shows the card fields while `entry.isOpen` holds and the saved card otherwise; closing the
 * fields calls `onCancel`, pressing edit calls `onEditPress`, and the other props reach the fields
 * alone, so they have no effect on the saved card.
 */
import { StripeCard, type StripeCardProps } from '@/components/payment/StripeCard';
import { CardOnFile } from '@/components/plans/subscribing/CardOnFile';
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
export const PaymentForm = ({ entry, onEditPress, onCancel, ...form }: Props) =>
  entry.isOpen ? (
    <StripeCard {...form} showCancelButton={entry.canCancel} onClose={onCancel} />
  ) : (
    <CardOnFile reading={entry.reading} classes="mt-3" onEditPress={onEditPress} />
  );
