import { useEffect, useEffectEvent, useState } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useRequest } from '@/hooks/useRequest';
import { fetchWalletPage } from '@/state/cms/walletPage';
import { BannerRoom } from './BannerRoom';

/**
 * For who has no plan the sections are the whole page, which must not stay blank without a word. It
 * asks for them itself: the content slice's state is that of whatever was asked last.
 */
export function PageStandIn() {
  const { send, isPending } = useRequest();
  const [wasAnswered, setWasAnswered] = useState(false);
  const load = async () => {
    if (await send(fetchWalletPage())) setWasAnswered(true);
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  return wasAnswered && !isPending ? <LoadFailure onRetry={() => void load()} /> : <BannerRoom />;
}
