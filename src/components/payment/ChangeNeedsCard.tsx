import { Alert, TYPES } from '@/components/kit/notices/Alert';
import translate from '@/i18n';
import { usePendingProfileUpdate } from './usePendingProfileUpdate';

/** Stands beside the stored address while a newer one waits for the card, and above a form that begins with it. */
export function ChangeNeedsCard({ classes }: { classes?: string }) {
  if (!usePendingProfileUpdate()) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={translate('paymentForm.changeNeedsCard')}
      numberOfLines={0}
      alertStyleClasses={classes}
    />
  );
}
