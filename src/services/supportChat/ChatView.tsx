/*
 * Builds the chat page and turns the words that it posts into callbacks. The customer's fields
 * travel as one JSON text, so a changed value makes a new text and is handed over again.
 */
import { useState } from 'react';

import { ChatFrame } from './ChatFrame';
import { hostPage } from './hostPage';
import type { ChatViewProps } from './types';

/** The conversation with customer support: the provider's web embed, on a page of our own. */
export function ChatView({
  title,
  handle,
  language,
  metaFields = {},
  sensitiveMetaFields = {},
  onReady,
  onFail,
  onEnd,
}: ChatViewProps) {
  // Fields dispatched before the page listens would be lost.
  const [isListening, setIsListening] = useState(false);

  const hear = (message: unknown) => {
    if (message === 'listening') setIsListening(true);
    if (message === 'ready') onReady();
    if (message === 'failed') onFail();
    if (message === 'ended') onEnd();
  };

  return (
    <ChatFrame
      title={title}
      html={hostPage(handle, language)}
      message={isListening ? JSON.stringify({ metaFields, sensitiveMetaFields }) : undefined}
      onMessage={hear}
      onCrash={onFail}
    />
  );
}
