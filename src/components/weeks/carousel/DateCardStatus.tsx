import { DateCardStatusLabel, type StatusLabelProps } from './DateCardStatusLabel';
import { DateCardWrapper, type DateProps } from './DateCardWrapper';
import { FutureDeliveryCard, PastOrdersCard } from './endCards';

interface Props extends DateProps, StatusLabelProps {
  /** The dates that a visitor sees have none. */
  hasStatus: boolean;
}

/** What stands in the middle of a card. */
export function DateCardStatus({
  hasStatus,
  flags,
  showDateTitle,
  dateTitle,
  lineHeightStatus,
  ...date
}: Props) {
  const isCompact = date.showDateStatus === false;
  if (!isCompact && flags.showFutureDelivery) return <FutureDeliveryCard />;
  if (!isCompact && flags.showPastOrders) return <PastOrdersCard />;
  return (
    <DateCardWrapper {...date} isSkipped={flags.showCancelled}>
      {hasStatus && (
        <DateCardStatusLabel
          flags={flags}
          showDateTitle={showDateTitle}
          dateTitle={dateTitle}
          isOutage={date.isOutage}
          lineHeightStatus={lineHeightStatus}
        />
      )}
    </DateCardWrapper>
  );
}
