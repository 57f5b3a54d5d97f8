import { BaseText } from '@/components/kit/text/BaseText';
import { useWeekState } from '@/hooks/delivery';
import translate from '@/i18n';
import { isOpen } from '@/state/delivery/weekState';

interface Props {
  deliveryDate: string;
  classes?: string;
}

/** Stands where a week would be skipped or taken back, if the service let the customer do it. */
export const CannotBeModified = ({ deliveryDate, classes = 'text-sm text-center' }: Props) => (
  <BaseText
    text={useWhyNot(deliveryDate)}
    numberOfLines={0}
    classes={`text-grey-dark ${classes}`}
  />
);

/** A box that has to come can still be filled with other dishes. */
export function useWhyNot(deliveryDate: string): string {
  const state = useWeekState(deliveryDate);
  return translate(isOpen(state) ? 'skipWeek.cantBeSkipped' : 'skipWeek.cantBeModified');
}
