import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

/** Stands where a week would be skipped or taken back, if the service let the customer do it. */
export const CannotBeModified = ({ classes = 'text-sm' }: { classes?: string }) => (
  <BaseText
    text={translate('skipWeek.cantBeModified')}
    numberOfLines={0}
    classes={`text-center text-grey-dark ${classes}`}
  />
);
