/*
 * Draws the small icon of a status: lookOf gives the name of an icon, and the name picks the
 * drawing and its colour and ends the test ID.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { View } from 'react-native';
import { getColor } from '@/components/kit/style';
import { lookOf, type StatusIcon } from './looks';

export function OrderStatusIcon({ orderStatus = '' }: { orderStatus?: string }) {
  // A status without a look gets the check mark of "scheduled", so the lookup below always finds
  // an entry.
  const name = lookOf(orderStatus)?.icon ?? 'scheduled';
  const { Icon, color } = ICONS[name];
  return (
    <View testID={`order-status__${name}`}>
      <Icon size={16} color={color} />
    </View>
  );
}

const ALERT = { Icon: CircleAlert, color: getColor('orange-medium') };

const ICONS: Readonly<Record<StatusIcon, typeof ALERT>> = {
  scheduled: { Icon: CircleCheck, color: getColor('teal') },
  incomplete: ALERT,
  noCapacity: ALERT,
  skipped: { Icon: CircleX, color: getColor('red') },
};
