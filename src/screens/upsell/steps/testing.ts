import { useState } from 'react';

import type { DeliveryStepProps, StepParams } from '../types';

export const moves = {
  goToNext: jest.fn(),
  goToStep: jest.fn<void, Parameters<DeliveryStepProps['goToStep']>>(),
};

/** A funnel that never leaves the step under test. Only the step's parameters change. */
export function useMockFunnel(first?: StepParams): DeliveryStepProps & { goBack: () => void } {
  const [params, setParams] = useState(first);
  return {
    params,
    goToNext: moves.goToNext,
    goToStep(...move) {
      moves.goToStep(...move);
      setParams(move[1]);
    },
    goBack: () => setParams(undefined),
    scrollTo: () => undefined,
  };
}
