import { BANNER_HEIGHT } from '@/components/content/pages';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { fetchWalletPage } from '@/state/cms/walletPage';
import { STATES } from '@/state/contract';

/** For who has no plan the sections are the whole page, which must not stay blank without a word. */
export function PageStandIn() {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.cmsReducer.state === STATES.ERROR);
  return hasFailed ? (
    <LoadFailure onRetry={() => dispatch(fetchWalletPage())} />
  ) : (
    <BoxSkeleton height={BANNER_HEIGHT} />
  );
}
