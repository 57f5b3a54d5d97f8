import { Alert, TYPES } from '@/components/kit/notices/Alert';
import translate from '@/i18n';

export const ChangeFailure = () => (
  <Alert
    type={TYPES.ERROR}
    title={translate('errors.generic-error.title')}
    desc={translate('errors.generic-error.desc')}
  />
);
