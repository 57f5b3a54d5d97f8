import { useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pill } from '@/components/kit/buttons/Pill';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { lookOf } from './looks';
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
  const look = lookOf(orderStatus);
  if (!look) return null;
  return (
    <Pill
      testID={testID}
      text={look.word()}
      icon={<OrderStatusIcon orderStatus={orderStatus} />}
      textClasses="font-medium"
      pillClasses={`${hasActiveZoomText ? 'py-2' : ''} ${containerClasses}`}
      styles={containerStyles}
    />
  );
}
