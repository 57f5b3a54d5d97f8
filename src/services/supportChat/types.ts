import type { ReactNode } from 'react';
import type { Language } from '@/i18n/language';

export type ChatFields = { readonly [name: string]: string | number | boolean };

export type ChatViewProps = {
  /** What a screen reader calls the chat. */
  title: string;
  /** The name of our account with the chat provider. */
  handle: string;
  language: Language;
  /** Who is writing. Both sets are handed over again whenever one of them changes. */
  metaFields?: ChatFields;
  /** The only way by which an identity token may reach the chat. */
  sensitiveMetaFields?: ChatFields;
  onReady: () => void;
  /** The chat could not be started, or has crashed. To try again, give the view a new `key`. */
  onFail: () => void;
  onEnd: () => void;
};

export type ChatFrameProps = {
  title: string;
  html: string;
  /** Handed to the page whenever it changes, and to no other page. */
  message?: string;
  onMessage: (message: unknown) => void;
  onCrash: () => void;
};

/** Fills its parent with a page of our own, and carries messages to and from it. */
export type ChatFrameComponent = (props: ChatFrameProps) => ReactNode;
