/*
 * Pins the addresses that the image helpers build. The first table holds finished addresses,
 * worked out while the table itself is built; the second hands its paths to `get2XImage` inside
 * the test.
 */
import { genV3ImageSrc, ImageHelper, imageDomainWithoutSlash as origin } from '.';

/**
 * They can be taken out of the object because none of them uses `this`.
 */
const { get2XImage, resizeCloudflareImage, resizeContentfulImage } = ImageHelper;

test.each([
  [resizeContentfulImage('//pictures/a.png'), 'https://pictures/a.png?w=400&h=400&q=80'],
  [resizeContentfulImage('//pictures/a.png', 100, 50), 'https://pictures/a.png?w=100&h=50&q=80'],
  [resizeContentfulImage('http://pictures/a.png'), 'http://pictures/a.png?w=400&h=400&q=80'],
  [resizeContentfulImage('//pictures/a.png', 9, 9, true), '//pictures/a.png?w=9&h=9&q=80'],
  // No request for a picture that isn't there.
  [resizeContentfulImage(''), ''],
  [
    resizeCloudflareImage('media/a.jpg', { quality: 80, width: undefined, format: 'webp' }),
    `${origin}/cdn-cgi/image/quality=80,format=webp/media/a.jpg`,
  ],
  [genV3ImageSrc({ 'webp-x2s': '/s.webp', 'webp-x2m': '/m.webp' }), `${origin}/s.webp`],
  [genV3ImageSrc({ 'webp-x2s': '/s.webp' }, 'webp-x2m'), origin],
  [genV3ImageSrc(undefined), origin],
])('%s', (address, expected) => expect(address).toBe(expected));

// Only an `_m` right before the final extension is replaced. A small picture, a path without an
// extension and an `_m.jpg` in mid-path come back unchanged.
test.each([
  ['media/stew_m.jpg', 'media/stew@2x_m.jpg'],
  ['media/stew_s.jpg', 'media/stew_s.jpg'],
  ['media/stew_m', 'media/stew_m'],
  ['stew_m.jpg/stew', 'stew_m.jpg/stew'],
  [null, ''],
])('the double resolution of %s is %s', (path, expected) => {
  expect(get2XImage(path)).toBe(expected);
});
