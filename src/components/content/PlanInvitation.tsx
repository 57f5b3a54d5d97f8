import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Busy } from '@/components/kit/placeholders/Busy';
import { getColor, tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { useReloadUser } from '@/hooks/useReloadUser';
import { useRequest } from '@/hooks/useRequest';
import { useCurrentUserId } from '@/hooks/user';
import { fetchUpsellFragment } from '@/state/cms/upsellFragment';
import { STATES } from '@/state/contract';
import { selectIsPastAwaited } from '@/state/upsell/selectors';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';
import { ContentfulPlanUpsell } from './ContentfulPlanUpsell';

const { ERROR, FETCHING } = STATES;

/** The invitation to a plan where it is all that a page shows. */
export const PlanInvitation = (block: { testID: string; classes?: string }) => (
  <AwaitedInvitation>
    <ContentfulPlanUpsell {...block} />
  </AwaitedInvitation>
);

/** Draws its children once the invitation's words are there, and never stays blank without a word. */
export function AwaitedInvitation({ children }: { children: ReactNode }) {
  const { isHeld, hasFailed, forgetFailure } = useWords();
  const hasUserFailed = useAppSelector(selectHasUserFailed);
  const reloadUser = useReloadUser();
  const lookUp = useAppSelector((state) => state.upsellReducer.state);
  // Until her cancelled subscription has been looked for, a customer may be due another offer.
  const isLookedUp = useLatch(!useAppSelector(selectIsPastAwaited));
  const isLookingUp = !!useCurrentUserId() && !isLookedUp;

  if (isHeld && !isLookingUp) return children;
  if (hasFailed || (lookUp ? lookUp === ERROR : hasUserFailed)) {
    const retry = () => {
      forgetFailure();
      reloadUser();
    };
    return <LoadFailure onRetry={retry} />;
  }
  return (
    <Busy style={tailwind('flex-1 justify-center')}>
      <ActivityIndicator aria-hidden size="large" color={getColor('teal')} />
    </Busy>
  );
}

/** All content shares one request state, so only a request of our own tells that the words won't come. */
function useWords() {
  const code = useAppSelector((state) => state.cmsReducer.upsellFragmentCode);
  const isHeld = useAppSelector((state) => !!state.cmsReducer.upsell?.[code ?? 'upsell']);
  const isQuiet = useAppSelector((state) => state.cmsReducer.state !== FETCHING);
  const { send, error, clearError } = useRequest();

  const missing = !isHeld && isQuiet && !error ? code : undefined;
  const ask = useEffectEvent(send);
  useEffect(() => {
    if (missing) void ask(fetchUpsellFragment(missing));
  }, [missing]);

  return { isHeld, hasFailed: !!error, forgetFailure: clearError };
}
