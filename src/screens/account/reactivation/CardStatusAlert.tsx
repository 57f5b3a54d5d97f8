/*
 * Reads the expiry of the stored card and shows an error, a warning or nothing.
 */
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';

/** Warns of a card that has expired or soon will. */
export function CardStatusAlert() {
  const expiry = useAppSelector((state) => state.paymentReducer.paymentInfo?.expiryInfo);
  if (expiry?.isExpired) {
    return (
      <Alert
        type={TYPES.ERROR}
        title={translate('error.genericPayment.title')}
        desc={translate('creditCardStatus.cardExpiredProfilePage')}
        numberOfLines={0}
      />
    );
  }
  // An expired card has returned above, so it never gets both alerts. Without a stored card this
  // returns null too.
  if (!expiry?.isExpiringSoon) return null;
  const desc = translate('creditCardStatus.cardExpiringSoonDetailsPage', {
    expiryDate: expiry.daysUntilExpiry,
  });
  return <Alert type={TYPES.WARN} desc={desc} numberOfLines={0} />;
}
