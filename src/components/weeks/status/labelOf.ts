import { ORDERSTATUS } from '@/state/delivery/orderStatus';

type Label = (typeof ORDERSTATUS)[keyof typeof ORDERSTATUS];

/** Takes a label as well as the service's name for it: "scheduled" or "SCHEDULED". */
export const labelOf = (status: string): Label | undefined =>
  Object.entries(ORDERSTATUS).find(([name, label]) => status === name || status === label)?.[1];
