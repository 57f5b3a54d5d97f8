import { getColor } from '@/components/kit/style';
import { WEEK_LOOKS } from '@/components/weeks/status/looks';
import type { WeekState } from '@/state/delivery/weekState';

export interface StatusAction {
  action: 'shop' | 'unskip' | 'view';
  text: 'deliveryScreen.shop' | 'deliveryScreen.viewDetails' | 'buttons.unskip';
  pillClasses: string;
  textClasses: string;
}

const SHOP: StatusAction = {
  action: 'shop',
  text: 'deliveryScreen.shop',
  pillClasses: 'bg-white border-teal',
  textClasses: 'text-teal',
};

const ACTIONS: Readonly<Record<WeekState, StatusAction | undefined>> = {
  scheduled: SHOP,
  // A box below its minimum is the one that most needs shopping for.
  incomplete: SHOP,
  skipped: {
    action: 'unskip',
    text: 'buttons.unskip',
    pillClasses: 'bg-red border-red',
    textClasses: 'text-white',
  },
  closed: undefined,
  onItsWay: { ...SHOP, action: 'view', text: 'deliveryScreen.viewDetails' },
};

/** What a row offers for its week. Nothing can be done about a closed one. */
export const deliveryStatusActions = (state?: WeekState): StatusAction | undefined =>
  state && ACTIONS[state];

const OWN_COLORS: Readonly<Partial<Record<WeekState, string>>> = {
  skipped: getColor('red-dark'),
  closed: '#9CA3AF',
};

/** Of the word for how the week stands. */
export const statusColor = (state: WeekState): string =>
  OWN_COLORS[state] ?? WEEK_LOOKS[state].color;
