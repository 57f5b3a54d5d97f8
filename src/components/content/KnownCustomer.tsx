import type { ReactNode } from 'react';

import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { useAppSelector } from '@/hooks/store';
import { isCustomerMissing } from '@/state/user/isCustomerMissing';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { AwaitedRecord } from './AwaitedRecord';

interface Props {
  /** Of the box that stands there until the record has come. */
  height: number;
  /** It also waits for a plan that has just been taken. */
  isAboutPlan?: boolean;
  children: ReactNode;
}

/** For a card that tells of the customer. Without their record it would say that they have nothing. */
export function KnownCustomer({ height, isAboutPlan = false, children }: Props) {
  if (!useAppSelector(isAboutPlan ? isPlanUnknown : isCustomerMissing)) return children;
  const box = (
    <Busy>
      <BoxSkeleton height={height} />
    </Busy>
  );
  return <AwaitedRecord skeleton={box} />;
}
