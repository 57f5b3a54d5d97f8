import { Alert, TYPES } from '@/components/kit/notices/Alert';
import translate from '@/i18n';

interface Props {
  /** The day was changed, but the plan was not. */
  isDayChanged?: boolean;
}

export const ChangeFailure = ({ isDayChanged = false }: Props) => (
  <Alert
    type={TYPES.ERROR}
    title={translate('errors.generic-error.title')}
    desc={translate(isDayChanged ? 'subscriptions.onlyDayChanged' : 'errors.generic-error.desc')}
  />
);
