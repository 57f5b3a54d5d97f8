import { useEffect, useEffectEvent, useState } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useRequest } from '@/hooks/useRequest';
import { fetchWalletPage } from '@/state/cms/walletPage';
import { BannerRoom } from './BannerRoom';

/**
 * Without a plan, the sections are all there is on the page, so it needs a placeholder and an error message. It
 * sends its own request, because the state in the content slice belongs to the latest request for any page.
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
