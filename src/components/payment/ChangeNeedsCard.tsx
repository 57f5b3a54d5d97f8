import { Alert, TYPES } from '@/components/kit/notices/Alert';
import translate from '@/i18n';
import { usePendingProfileUpdate } from './usePendingProfileUpdate';

/** Stands beside the stored address of a purchase while a newer one waits for the card. */
export function ChangeNeedsCard() {
  if (!usePendingProfileUpdate()) return null;
  return (
    <Alert type={TYPES.INFO} desc={translate('paymentForm.changeNeedsCard')} numberOfLines={0} />
  );
}
