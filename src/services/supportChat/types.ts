import type { ReactNode } from 'react';

export type ChatFields = { readonly [name: string]: string | number | boolean };

export type ChatViewProps = {
  /** The name of our account with the chat provider. */
  handle: string;
  language: 'en' | 'fr';
  /** Who is writing. Both sets replace the former ones whenever they change. */
  metaFields?: ChatFields;
  /** The only way by which an identity token may reach the chat. */
  sensitiveMetaFields?: ChatFields;
  onEnd: () => void;
};

/** The conversation with customer support. */
export type SupportChat =
  { isAvailable: false } | { isAvailable: true; ChatView: (props: ChatViewProps) => ReactNode };
