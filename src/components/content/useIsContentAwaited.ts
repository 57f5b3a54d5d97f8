import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import type { ContentType, SourcedContentType } from '@/state/cms/contentTypes';
import { STATES } from '@/state/contract';

/** While it is, a screen keeps room for it. All content shares one state: any failure ends the wait. */
export function useIsContentAwaited(code: Exclude<ContentType, SourcedContentType>): boolean {
  const isHeld = useAppSelector((state) => !!state.cmsReducer[code]);
  const hasFailed = useLatch(useAppSelector((state) => state.cmsReducer.state === STATES.ERROR));
  return !isHeld && !hasFailed;
}
