/*
 * Starts the first load of a frame. A POST goes out as a hidden form aimed at the frame by its
 * name, any other request by setting the frame's address.
 */
import type { WebRequest } from './types';

/**
 * A relative address counts as our own: "/menu" is resolved against the current page.
 */
export const isOwnOrigin = (uri: string): boolean =>
  new URL(uri, location.href).origin === location.origin;

/** A script can't add headers to the load of a frame, but can leave cookies for its own origin. */
function leaveCookies(cookies: string) {
  for (const cookie of cookies.split(';')) {
    document.cookie = `${cookie.trim()}; path=/; samesite=strict`;
  }
}

function postForm(frame: HTMLIFrameElement, { uri, body = '' }: WebRequest) {
  const form = document.createElement('form');
  form.hidden = true;
  form.method = 'post';
  form.action = uri;
  // With an empty name the form would replace the app's own page.
  form.target = frame.name;
  for (const [name, value] of new URLSearchParams(body)) {
    const field = document.createElement('input');
    field.name = name;
    field.value = value;
    form.append(field);
  }
  document.body.append(form);
  form.submit();
  form.remove();
}

export function openInFrame(frame: HTMLIFrameElement, request: WebRequest) {
  if (request.method === 'POST') {
    postForm(frame, request);
    return;
  }
  const cookies = request.headers.Cookie;
  // The cookies must be there before the address is set, or the request leaves without them.
  if (cookies && isOwnOrigin(request.uri)) leaveCookies(cookies);
  frame.src = request.uri;
}
