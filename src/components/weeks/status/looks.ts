import { getColor } from '@/components/kit/style';
import translate from '@/i18n';
import { ORDERSTATUS } from '@/state/delivery/orderStatus';
import type { WeekState } from '@/state/delivery/weekState';

type OrderLabel = (typeof ORDERSTATUS)[keyof typeof ORDERSTATUS];

export type StatusIcon = 'scheduled' | 'incomplete' | 'noCapacity' | 'skipped';

interface Look {
  word: () => string;
  icon: StatusIcon;
}

interface WeekLook extends Look {
  /** Of the word. */
  color: string;
}

const SKIPPED: WeekLook = {
  word: () => translate('cartScreen.cart.orderStatus.skipped'),
  icon: 'skipped',
  color: getColor('red'),
};

/** How each state of a week is shown, wherever it is. */
export const WEEK_LOOKS: Readonly<Record<WeekState, WeekLook>> = {
  scheduled: {
    word: () => translate('cartScreen.cart.orderStatus.scheduled'),
    icon: 'scheduled',
    color: getColor('teal'),
  },
  incomplete: {
    word: () => translate('cartScreen.cart.orderStatus.incomplete'),
    icon: 'incomplete',
    // The icon's orange, dark enough for a small word on grey.
    color: '#A84300',
  },
  skipped: SKIPPED,
  closed: SKIPPED,
  onItsWay: {
    word: () => translate('deliveryScreen.arrivingDeliveries'),
    icon: 'scheduled',
    color: getColor('teal'),
  },
};

/** How a week stands, in the word that it has everywhere, unless the place has its `own`. */
export const weekWord = (
  state: WeekState,
  own: Readonly<Partial<Record<WeekState, string>>> = {},
): string => own[state] ?? WEEK_LOOKS[state].word();

const ofOrder = (label: Exclude<OrderLabel, 'unskipped'>, icon: StatusIcon): Look => ({
  word: () => translate(`cartScreen.cart.orderStatus.${label}`),
  icon,
});

/** Of the labels that no week has. */
const ORDER_LOOKS: Readonly<Record<Exclude<OrderLabel, WeekState>, Look>> = {
  ACTIVE: ofOrder('ACTIVE', 'scheduled'),
  unskipped: ofOrder('scheduled', 'scheduled'),
  ENROUTE: ofOrder('ENROUTE', 'scheduled'),
  DELIVERED: ofOrder('DELIVERED', 'scheduled'),
  noCapacity: ofOrder('noCapacity', 'noCapacity'),
  CANCELLED: ofOrder('CANCELLED', 'skipped'),
  REFUNDED: ofOrder('REFUNDED', 'skipped'),
};

const LOOKS: Readonly<Record<string, Look | undefined>> = {
  ...WEEK_LOOKS,
  ...ORDER_LOOKS,
  // Where the page is about the order, it is spoken of as one.
  onItsWay: ORDER_LOOKS.ENROUTE,
};
const LABELS: Readonly<Record<string, string | undefined>> = ORDERSTATUS;

/** Takes how a week stands, an order's label, or the service's name for it: "scheduled" or "SCHEDULED". */
export const lookOf = (status: string): Look | undefined => LOOKS[LABELS[status] ?? status];
