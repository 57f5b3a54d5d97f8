import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { asHeading } from '@/formatting/asHeading';
import { useGetNewDeliveryDate, useOwnOrSelectedDate, useWeekState } from '@/hooks/delivery';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import { isOver } from '@/state/delivery/weekState';
import { CannotBeModified, useWhyNot } from './CannotBeModified';

/** At the foot of a page that names its week nowhere else: which it is, and why nothing can be added any more. */
export function ClosedWeek({ deliveryDate }: { deliveryDate?: string }) {
  const date = useOwnOrSelectedDate(deliveryDate);
  const day = asHeading(useFriendlyDate(useGetNewDeliveryDate(date)));
  const reason = useWhyNot(date);
  if (!isOver(useWeekState(date))) return null;
  return (
    <News says={`${day}. ${reason}`} style={tailwind('px-4 py-2 bg-teal-lightest')}>
      <TitleText text={day} classes="text-sm text-center" />
      <CannotBeModified deliveryDate={date} />
    </News>
  );
}
