import { useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/components/kit/buttons/Pill';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import translate from '@/i18n';
import { ORDERSTATUS } from '@/state/delivery/orderStatus';
import { labelOf } from './labelOf';
import { OrderStatusIcon } from './OrderStatusIcon';

interface Props {
  /** Of a week, a cart or an order. For one that we have no word for, nothing is drawn. */
  orderStatus?: string;
  containerClasses?: string;
  containerStyles?: StyleProp<ViewStyle>;
  testID?: string;
}

export function OrderStatusPill({
  orderStatus = '',
  containerClasses = '',
  containerStyles,
  testID,
}: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const label = labelOf(orderStatus);
  if (!label) return null;
  const word = label === ORDERSTATUS.UNSKIPPED ? ORDERSTATUS.SCHEDULED : label;
  return (
    <Pill
      testID={testID}
      text={translate(`cartScreen.cart.orderStatus.${word}`)}
      icon={<OrderStatusIcon orderStatus={label} />}
      textClasses="font-medium"
      pillClasses={`${hasActiveZoomText ? 'py-2' : ''} ${containerClasses}`}
      styles={containerStyles}
    />
  );
}
