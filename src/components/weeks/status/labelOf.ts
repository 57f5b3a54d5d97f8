import { ORDERSTATUS } from '@/state/delivery/orderStatus';

type Label = (typeof ORDERSTATUS)[keyof typeof ORDERSTATUS];

const LABELS: Readonly<Record<string, Label>> = {
  ...ORDERSTATUS,
  ...Object.fromEntries(Object.values(ORDERSTATUS).map((label) => [label, label])),
  closed: ORDERSTATUS.SKIPPED,
  onItsWay: ORDERSTATUS.ENROUTE,
};

/** Takes a label, the service's name for it, or how a week stands: "scheduled" or "SCHEDULED". */
export const labelOf = (status: string): Label | undefined => LABELS[status];
