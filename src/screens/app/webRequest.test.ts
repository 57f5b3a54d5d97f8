/*
 * Checks how a web page is requested: who is told the token, what is sent, and which addresses may
 * load afterwards. The configuration is replaced, so the hosts that count as our own are fixed.
 */
import { mayLoad, needsIdentity, webRequestOf } from './webRequest';

jest.mock('@/services/config', () => ({
  config: {
    localService: 'http://127.0.0.1:4000',
    apiBaseUrl: 'http://127.0.0.1:4000/api',
    ownHosts: ['www.vessimo.example'],
  },
}));

/**
 * Belongs to the caller's headers. It is passed on to our own hosts and left out for others.
 */
const cookie = { Cookie: 'fbtoken=secret' };

describe('who learns the identity token', () => {
  test.each([
    ['a page of the service', 'https://www.vessimo.example/invoice', true],
    ['the local service', 'http://127.0.0.1:4000/web/invoice', true],
    ['the service, but readable on the way', 'http://www.vessimo.example/invoice', false],
    ['a host that only begins like ours', 'https://www.vessimo.example.evil.example/', false],
    ['a host that names ours as its user', 'https://www.vessimo.example@evil.example/', false],
    ['a page that names ours in its path', 'https://evil.example/www.vessimo.example', false],
    ['another port of this machine', 'http://127.0.0.1:4001/', false],
    ['no address', undefined, false],
  ])('%s: %s', (_, uri, isTold) => {
    // The token is added behind the existing fields with an ampersand. For other hosts, the body
    // stays as it was.
    const form = { uri, requestType: 'POST', body: 'redirect_uri=/en/webchat' };
    expect(webRequestOf(form, 'secret').body).toBe(
      isTold ? 'redirect_uri=/en/webchat&auth_token=secret' : 'redirect_uri=/en/webchat',
    );
    expect(webRequestOf({ uri, header: cookie }, 'secret').headers).toEqual(isTold ? cookie : {});
    expect(needsIdentity(form)).toBe(isTold);
    expect(needsIdentity({ uri, header: cookie })).toBe(isTold);
    // Even our own page needs no token when neither a form nor a cookie would carry it.
    expect(needsIdentity({ uri })).toBe(false);
  });
});

test('a form is sent as one, unless its caller knows better; a GET never has a body', () => {
  const uri = 'https://www.vessimo.example/';
  // Without a body of its own, the form consists of the token alone, still with the ampersand in
  // front.
  expect(webRequestOf({ uri, requestType: 'POST' }, 'secret')).toEqual({
    uri,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: '&auth_token=secret',
  });
  const header = { 'Content-Type': 'text/plain' };
  expect(webRequestOf({ uri, requestType: 'POST', header }, 'secret').headers).toEqual(header);
  expect(webRequestOf({ uri, body: 'ignored' }, undefined)).toEqual({
    uri,
    method: 'GET',
    headers: {},
  });
});

test('a page that must stay loads itself, however its address is written, and nothing else', () => {
  const page = { uri: 'https://www.vessimo.example', isPreventNavigation: true };
  // The added slash makes no difference, but another path does. Without the flag, even another
  // host may load.
  expect(mayLoad(page, 'https://www.vessimo.example/')).toBe(true);
  expect(mayLoad(page, 'https://www.vessimo.example/en')).toBe(false);
  expect(mayLoad({ uri: page.uri }, 'https://elsewhere.example/')).toBe(true);
});
