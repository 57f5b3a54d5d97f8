import { Alert } from '@/components/kit/notices/Alert';
import translate from '@/i18n';

/** Stands above the form of a stored address. As a toast it would lie over the first fields. */
export const CardMayBeAsked = ({ classes = '' }: { classes?: string }) => (
  <Alert
    type="info"
    desc={translate('addressValidation.mayNeedToEnterCCInfo')}
    numberOfLines={0}
    alertStyleClasses={`rounded-md ${classes}`}
  />
);
