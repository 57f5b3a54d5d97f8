/*
 * Loads a web page and shows whether it is busy, ready or failed. The outer component counts the
 * tries and uses the count as a key, so a retry discards the inner one with all its state. The
 * inner one fetches a token if the request needs it, and only then draws the web view.
 */
import { useEffect, useRef, useState } from 'react';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Loading } from '@/components/kit/overlays/Loading';
import type { WebViewParams } from '@/navigation/routes';
import { identity } from '@/services/identity';
import { WebView } from '@/services/webView';
import { STATES, type RequestState } from '@/state/contract';
import { TIME_LIMIT } from '@/utilities/withTimeout';
import { mayLoad, needsIdentity, webRequestOf } from './webRequest';

/** A web page. Each try starts afresh, with the token of that moment. */
export function Web(params: WebViewParams) {
  const [attempt, setAttempt] = useState(0);
  return <Attempt key={attempt} params={params} onRetry={() => setAttempt(attempt + 1)} />;
}

/** Busy until the first load has ended, and honest when that fails. */
function Attempt({ params, onRetry }: { params: WebViewParams; onRetry: () => void }) {
  // Without an address there is nothing to load, so it begins with the error.
  const [status, setStatus] = useState<RequestState>(params.uri ? STATES.FETCHING : STATES.ERROR);
  const [token, setToken] = useState<string>();
  // A ref, because progress needn't draw anything, and the timer must read the latest value when
  // it ends.
  const canBeRead = useRef(false);
  const isPrivate = needsIdentity(params);
  const fail = () => setStatus(STATES.ERROR);

  useEffect(() => {
    if (!isPrivate) return;
    // An empty answer fails like a rejected one, because the web view would never be drawn.
    const receive = (answer: string | undefined) => (answer ? setToken(answer) : fail());
    identity.getIdToken().then(receive, fail);
  }, [isPrivate]);

  useEffect(() => {
    if (status !== STATES.FETCHING) return undefined;
    // A picture that never comes must not hold back the page.
    const finish = () => (canBeRead.current ? setStatus(STATES.SUCCESS) : fail());
    // Runs from the start of the try, so the wait for the token counts too. It is cleared as soon
    // as the status changes.
    const timer = setTimeout(finish, TIME_LIMIT);
    return () => clearTimeout(timer);
  }, [status]);

  if (status === STATES.ERROR) return <LoadFailure onRetry={onRetry} />;
  return (
    <Loading status={status} classes="bg-white rounded-none">
      {(token || !isPrivate) && (
        <WebView
          title={params.title}
          request={webRequestOf(params, token)}
          mayLoad={(address) => mayLoad(params, address)}
          onLoad={() => setStatus(STATES.SUCCESS)}
          onProgress={(isReadable) => {
            canBeRead.current = isReadable;
          }}
          onFail={fail}
        />
      )}
    </Loading>
  );
}
