/*
 * Chooses what one carousel card holds: a fixed card for future deliveries or past orders, else
 * the date with its status word as a child. The flags steer both the choice and the word; the
 * remaining date props go on to the wrapper.
 */
import { DateCardStatusLabel, type StatusLabelProps } from './DateCardStatusLabel';
import { DateCardWrapper, type DateProps } from './DateCardWrapper';
import { FutureDeliveryCard, PastOrdersCard } from './endCards';

type Props = DateProps & StatusLabelProps;

/** What stands in the middle of a card. */
export function DateCardStatus({
  flags,
  showDateTitle,
  dateTitle,
  lineHeightStatus,
  ...date
}: Props) {
  // Only an explicit false counts as compact; left out, the full form applies, as with the
  // wrapper's default.
  const isCompact = date.showDateStatus === false;
  if (!isCompact && flags.showFutureDelivery) return <FutureDeliveryCard />;
  if (!isCompact && flags.showPastOrders) return <PastOrdersCard />;
  return (
    <DateCardWrapper {...date} isSkipped={flags.isSkipped}>
      <DateCardStatusLabel
        flags={flags}
        showDateTitle={showDateTitle}
        dateTitle={dateTitle}
        isOutage={date.isOutage}
        lineHeightStatus={lineHeightStatus}
      />
    </DateCardWrapper>
  );
}
