import { ORDERSTATUS } from '@/state/delivery/orderStatus';
import type { WeekState } from '@/state/delivery/weekState';

type Label = (typeof ORDERSTATUS)[keyof typeof ORDERSTATUS];

const OF_WEEK: Readonly<Record<WeekState, Label>> = {
  scheduled: ORDERSTATUS.SCHEDULED,
  incomplete: ORDERSTATUS.INCOMPLETE,
  skipped: ORDERSTATUS.SKIPPED,
  closed: ORDERSTATUS.SKIPPED,
  onItsWay: ORDERSTATUS.ENROUTE,
};

const LABELS: Readonly<Record<string, Label>> = {
  ...ORDERSTATUS,
  ...Object.fromEntries(Object.values(ORDERSTATUS).map((label) => [label, label])),
  ...OF_WEEK,
};

/** Takes a label, the service's name for it, or how a week stands: "scheduled" or "SCHEDULED". */
export const labelOf = (status: string): Label | undefined => LABELS[status];
