/*
 * Shows the chat page in an iframe. The page posts its words to our window, while the app's
 * message is dispatched as an event on the frame's window, which is within reach because a
 * `srcDoc` page shares our origin.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { MESSAGE_EVENT } from './hostPage';
import type { ChatFrameComponent } from './types';

const style = { flex: 1, width: '100%', height: '100%', border: 0 } as const;

export const ChatFrame: ChatFrameComponent = ({ title, html, message, onMessage }) => {
  const frame = useRef<HTMLIFrameElement>(null);

  const hear = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    // Other frames and scripts can post to this window too, so the sender is compared first.
    if (source === frame.current?.contentWindow) onMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useEffect(() => {
    // A frame that has moved on to another site shows us no document.
    const page = frame.current?.contentDocument?.defaultView;
    if (message) page?.dispatchEvent(new CustomEvent(MESSAGE_EVENT, { detail: message }));
  }, [message]);

  return <iframe ref={frame} title={title} srcDoc={html} style={style} />;
};
