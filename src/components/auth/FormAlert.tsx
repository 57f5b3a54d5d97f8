import translate from '@/i18n';
import { Alert, TYPES } from '@/components/kit/notices/Alert';

interface Props {
  /** What the keys of its title and its description begin with. */
  about:
    | 'errors.generic-error'
    | 'forgotPassword.errors.emailNotFound'
    | 'loginModal.errors.generic-error'
    | 'loginModal.errors.invalid-credentials';
}

/** Says above a form why it came to nothing. */
export const FormAlert = ({ about }: Props) => (
  <Alert
    type={TYPES.ERROR}
    title={translate(`${about}.title`)}
    desc={translate(`${about}.desc`)}
    alertStyleClasses="mb-2"
  />
);
