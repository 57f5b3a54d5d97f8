/*
 * Runs one attempt at opening the chat. It starts as FETCHING, and the chat's own callbacks or a
 * timer move it to SUCCESS or ERROR.
 */
import { useEffect, useState } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Loading } from '@/components/kit/overlays/Loading';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { ChatView } from '@/services/supportChat';
import { STATES, type RequestState } from '@/state/contract';
import { TIME_LIMIT } from '@/utilities/withTimeout';
import { selectMetaFields } from './metaFields';
import { useIdentityToken } from './useIdentityToken';

interface Props {
  onEnd: () => void;
  onRetry: () => void;
}

/** Opens the chat. Shows a spinner until it has loaded, and an error if it doesn't. */
export function Conversation({ onEnd, onRetry }: Props) {
  // Customer details go to the chat only together with a token. Without one, both sets of fields
  // are undefined.
  const token = useIdentityToken();
  const metaFields = useAppSelector(selectMetaFields);
  const [status, setStatus] = useState<RequestState>(STATES.FETCHING);

  // Covers a chat that reports neither ready nor failed. The cleanup stops the timer as soon as
  // the status changes or the component unmounts, so a loaded chat isn't turned into an error
  // later.
  useEffect(() => {
    if (status !== STATES.FETCHING) return undefined;
    const timer = setTimeout(() => setStatus(STATES.ERROR), TIME_LIMIT);
    return () => clearTimeout(timer);
  }, [status]);

  // Nothing here sets the status back to FETCHING. A retry works because SupportScreen changes the
  // key, which mounts a fresh Conversation.
  if (status === STATES.ERROR) return <LoadFailure onRetry={onRetry} />;
  return (
    <Loading status={status} classes="bg-white">
      <ChatView
        title={translate('profileScreen.title.support')}
        handle={config.supportChat.handle}
        language={getLanguageCode()}
        metaFields={token ? metaFields : undefined}
        sensitiveMetaFields={token ? { auth_token: token } : undefined}
        onReady={() => setStatus(STATES.SUCCESS)}
        onFail={() => setStatus(STATES.ERROR)}
        onEnd={onEnd}
      />
    </Loading>
  );
}
