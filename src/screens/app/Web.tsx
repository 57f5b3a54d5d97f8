import { useEffect, useState } from 'react';
import { LoadFailure } from '../../components/LoadFailure';
import { Loading } from '../../components/Loading';
import type { WebViewParams } from '../../navigation/routes';
import { identity } from '../../services/identity';
import { WebView, type WebRequest } from '../../services/webView';
import { STATES, type RequestState } from '../../state/contract';
import { needsIdentity, webRequestOf } from './webRequest';

/** The page itself: busy until its first load has ended, and honest when that fails. */
export function Web(params: WebViewParams) {
  const [status, setStatus] = useState<RequestState>(STATES.FETCHING);
  const [attempt, setAttempt] = useState(0);
  const request = useWebRequest(params, attempt, () => setStatus(STATES.ERROR));

  const tryAgain = () => {
    setStatus(STATES.FETCHING);
    setAttempt(attempt + 1);
  };

  if (status === STATES.ERROR) return <LoadFailure onRetry={tryAgain} />;
  return (
    <Loading status={status}>
      {request && (
        <WebView
          key={attempt}
          request={request}
          mayLoad={(url) => !params.isPreventNavigation || url === params.uri}
          onLoad={() => setStatus(STATES.SUCCESS)}
          onFail={() => setStatus(STATES.ERROR)}
        />
      )}
    </Loading>
  );
}

/** The first load, once we know who is asking; a page that needs no sign-in is loaded at once. */
function useWebRequest(
  params: WebViewParams,
  attempt: number,
  onFail: () => void,
): WebRequest | undefined {
  const isPrivate = needsIdentity(params);
  const [token, setToken] = useState<string>();

  useEffect(() => {
    if (!isPrivate) return undefined;
    let isOpen = true;
    const receive = (answer: string | undefined) => {
      if (!isOpen) return;
      if (answer) setToken(answer);
      else onFail();
    };
    identity.getIdToken().then(receive, () => receive(undefined));
    return () => {
      isOpen = false;
    };
    // Each attempt asks once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [attempt, isPrivate]);

  return isPrivate && !token ? undefined : webRequestOf(params, token);
}
