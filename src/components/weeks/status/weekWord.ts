import { getColor } from '@/components/kit/style';
import translate from '@/i18n';
import type { WeekState } from '@/state/delivery/weekState';

/** How a week stands, in the word that it has everywhere. */
export function weekWord(state: WeekState): string {
  if (state === 'onItsWay') return translate('deliveryScreen.arrivingDeliveries');
  return translate(`cartScreen.cart.orderStatus.${state === 'closed' ? 'skipped' : state}`);
}

export const WEEK_COLORS: Readonly<Record<WeekState, string>> = {
  scheduled: getColor('teal'),
  /** The pill's orange, dark enough for a small word on grey. */
  incomplete: '#A84300',
  skipped: getColor('red'),
  closed: getColor('red'),
  onItsWay: getColor('teal'),
};
