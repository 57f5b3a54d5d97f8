import type { ReactNode } from 'react';

export type WebRequest = {
  uri: string;
  method: string;
  headers: Readonly<Record<string, string>>;
  /** The form body of a POST. */
  body?: string;
};

export type WebViewProps = {
  /** What a screen reader calls the page. */
  title?: string;
  /** The first load. For another one, or to try again, give the view a new `key`. */
  request: WebRequest;
  /** Asked before the page moves to an address; a refusal leaves the current page in place. */
  mayLoad: (url: string) => boolean;
  /** After each page that loaded, also those that the person went on to. */
  onLoad: () => void;
  /** Whether the beginning of the page can be read while the rest still loads. Phones tell, browsers don't. */
  onProgress: (isReadable: boolean) => void;
  /** The page could not be reached, or the service answered with an error. */
  onFail: () => void;
};

/**
 * Fills its parent with a page of the web. Nothing that the page stores outlives the view, and what
 * it wants to open in a new window opens in its place.
 */
export type WebViewComponent = (props: WebViewProps) => ReactNode;
