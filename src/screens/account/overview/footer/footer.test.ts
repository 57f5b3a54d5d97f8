/*
 * Checks where footer links lead and which address a web page gets. The first table passes its own
 * site to targetOf, so the results don't depend on the configured one. The second feeds page
 * parameters to webViewParamsOf and compares only the uri. The last test replaces the configured
 * client area, which works because that address is read when the function is called and not when
 * its module loads.
 */
import { webViewParamsOf } from '@/components/content/links/webPage';
import { config } from '@/services/config';
import { targetOf } from './footerLinks';

const SITE = 'https://www.vessimo.example';
const inTheApp = (path: string) => ({ opens: 'in the app', address: SITE + path });
const outside = (address: string) => ({ opens: 'outside', address });
const nowhere = { opens: 'nowhere' };

// The flag joins an existing query and stays before the fragment, and a last "/" is gone before it
// is added. An address that only contains our site in its query, or begins with it as part of a
// longer host name, counts as outside.
test.each([
  ['/careers', inTheApp('/careers?isMobileApp=true')],
  [`${SITE}/faq/`, inTheApp('/faq?isMobileApp=true')],
  ['/faq?topic=boxes#cold', inTheApp('/faq?topic=boxes&isMobileApp=true#cold')],
  ['/mymenu', nowhere],
  [`${SITE}/recipes/tacos`, nowhere],
  ['', nowhere],
  ['https://videos.example/home/vessimo', outside('https://videos.example/home/vessimo')],
  [`https://evil.example/?to=${SITE}`, outside(`https://evil.example/?to=${SITE}`)],
  [`${SITE}.evil.example/faq`, outside(`${SITE}.evil.example/faq`)],
  ['mailto:support@vessimo.example', outside('mailto:support@vessimo.example')],
])('the footer link "%s"', (link, target) => {
  expect(targetOf(link, SITE)).toEqual(target);
});

test.each([
  [{ URL: 'http://pay.example/1?back=http://a' }, 'https://pay.example/1?back=http://a'],
  [{ body: 'redirect_uri=/en/orders' }, 'http://localhost:4000/web/en/orders'],
  [{ URL: 'javascript:alert(1)' }, undefined],
  [{}, undefined],
])('the web page of %j is %s', (page, uri) => {
  expect(webViewParamsOf(page)?.uri).toBe(uri);
});

test('the client area can stand on a site of its own', () => {
  jest.replaceProperty(config, 'clientAreaUrl', 'https://my.vessimo.example');
  expect(webViewParamsOf({ body: 'redirect_uri=/en/orders' })?.uri).toBe(
    'https://my.vessimo.example/en/orders',
  );
});
