import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { View } from 'react-native';
import { getColor } from '@/components/kit/style';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { ORDERSTATUS } from '@/state/delivery/orderStatus';
import { labelOf } from './labelOf';

export function OrderStatusIcon({ orderStatus = '' }: { orderStatus?: string }) {
  const { name, Icon, color } = lookOf(labelOf(orderStatus));
  return (
    <View testID={`order-status__${name}`}>
      <Icon size={16} color={color} />
    </View>
  );
}

function lookOf(label: string | undefined) {
  if (label === ORDERSTATUS.INCOMPLETE || label === ORDERSTATUS.NO_CAPACITY) {
    return { name: label, Icon: CircleAlert, color: getColor('orange-medium') };
  }
  if (isWeekSkipped(label) || label === ORDERSTATUS.REFUNDED) {
    return { name: ORDERSTATUS.SKIPPED, Icon: CircleX, color: getColor('red') };
  }
  return { name: ORDERSTATUS.SCHEDULED, Icon: CircleCheck, color: getColor('teal') };
}
