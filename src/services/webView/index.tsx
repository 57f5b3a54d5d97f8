/*
 * Shows a web page in an iframe. The first request is opened once after mounting, then each load
 * of the frame is judged by what can be read of it, and only a page that counts as loaded is
 * guarded and announced. Leaving the view drops the cookies.
 */
import { useEffect, useId, useRef } from 'react';

import { forgetCookies } from './cookies';
import { guardFrame, readFrame } from './framePage';
import { isOwnOrigin, openInFrame } from './openInFrame';
import type { WebViewComponent } from './types';

export type { WebRequest, WebViewComponent, WebViewProps } from './types';

const style = { flex: 1, width: '100%', height: '100%', border: 0 } as const;

export const WebView: WebViewComponent = ({ title, request, mayLoad, onLoad, onFail }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const firstRequest = useRef(request);
  const hasLoaded = useRef(false);
  const name = useId();

  useEffect(() => {
    if (frame.current) openInFrame(frame.current, firstRequest.current);
    return forgetCookies;
  }, []);

  const finishLoad = () => {
    if (!frame.current) return;
    const outcome = readFrame(frame.current);
    // An empty document can fire a load too, and is neither a success nor a failure.
    if (outcome === 'blank') return;
    // Our own pages can be looked into; one that can't is the browser's word for "not reached".
    const isUnreached = outcome === 'unknown' && !hasLoaded.current && isOwnOrigin(request.uri);
    if (outcome === 'refused' || isUnreached) {
      onFail();
      return;
    }
    hasLoaded.current = true;
    // The guard sits on the page's own window and document, so each new page needs it again.
    guardFrame(frame.current, mayLoad);
    onLoad();
  };

  return (
    <iframe ref={frame} name={name} title={title || 'Vessimo'} style={style} onLoad={finishLoad} />
  );
};
