/*
 * Closes a bill with an optional total, a fixed explanation and, for a week whose box will be
 * sent, the delivery day with its cut-off. `OrderSummary` passes the total in, while the bills by
 * plan in `CheckoutTotals` turn that part off. All else is read through hooks for the selected
 * date, so the caller has no date to pass.
 */
import { View } from 'react-native';

import { Divider } from '@/components/kit/layout/Divider';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { Total } from '@/components/totals/rows/amountRows';
import { CannotBeModified } from '@/components/weeks/CannotBeModified';
import { nonBreaking } from '@/formatting/nonBreaking';
import {
  useDeliveryDetails,
  useGetNewDeliveryDate,
  useSelectedDeliveryDate,
  useWeekState,
} from '@/hooks/delivery';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import { isOpen, willBeSent } from '@/state/delivery/weekState';
import { AwaitedAmount } from './AwaitedAmount';

interface Props {
  /**
   * Undefined, 0 and an empty string count as not there yet and show a placeholder. The string
   * "0.00" is truthy, so an order that costs nothing still shows its amount, as long as it comes
   * as such a string.
   */
  total?: number | string;
  /**
   * Off, the divider and the placeholder go along with the amount.
   */
  showTotal?: boolean;
}

/** What ends the bill of a weekly box: when it comes, and that it is ordered by itself. */
export function FlexOrderDetails({ total = 0, showTotal = true }: Props) {
  const date = useSelectedDeliveryDate();
  const weekState = useWeekState(date);
  // The day in the title has gone through `useGetNewDeliveryDate`, whereas the week's state and
  // `CannotBeModified` go by the selected date itself. Keep the two apart when changing either.
  const day = useFriendlyDate(useGetNewDeliveryDate(date));
  const { userFriendlyCutoff } = useDeliveryDetails();
  return (
    <View testID="checkout__order-details" style={tailwind('gap-2')}>
      {showTotal && (
        <View style={tailwind('mt-2 gap-2')}>
          <Divider />
          {total ? (
            <Total amount={total} testID="checkout__total" />
          ) : (
            <AwaitedAmount label={translate('checkoutScreen.orderTotal.total')} />
          )}
        </View>
      )}
      <BaseText
        text={translate('checkoutScreen.totalDescription')}
        classes="text-grey-dark mb-1"
        numberOfLines={0}
      />
      {willBeSent(weekState) && (
        <>
          <Divider />
          <TitleText
            text={`${translate('checkoutScreen.deliveryDate.title')} ${nonBreaking(day)}`}
            classes="text-base mt-1"
            numberOfLines={2}
          />
          {isOpen(weekState) ? (
            <BaseText
              text={translate('checkoutScreen.deliveryDate.description', {
                cutOffDateFormatted: userFriendlyCutoff,
              })}
              classes="text-sm"
              numberOfLines={0}
            />
          ) : (
            <CannotBeModified deliveryDate={date} classes="text-sm" />
          )}
        </>
      )}
    </View>
  );
}
